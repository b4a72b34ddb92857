import { settings } from '@/platform/settings';

export const mapApiUrl = `${settings.AMAP_JS_HOST}/maps?v=2.0&key=${encodeURIComponent(settings.AMAP_JS_KEY)}`;

/** The tag with which a map page loads the map API. */
export const mapApiScript = `<script src="${mapApiUrl}"></script>`;
