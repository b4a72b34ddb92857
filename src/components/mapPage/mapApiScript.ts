import { settings } from '@/platform/settings';

/** The tag with which a map page loads the map API. */
export const mapApiScript = `<script src="${settings.AMAP_JS_HOST}/maps?v=2.0&key=${encodeURIComponent(settings.AMAP_JS_KEY)}"></script>`;
