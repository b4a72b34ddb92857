// As much of the map API as the app's pages call, drawn as SVG on a plain grid. Each overlay has a `data-kind`.
(() => {
  const EQUATOR_METRES = 40075016;
  const MAX_FIT_ZOOM = 17;
  const radians = (degrees) => (degrees * Math.PI) / 180;

  // Takes a [lng, lat] pair or an object with lng and lat, and returns a form that can be passed
  // in again. Throwing on a missing or non-numeric coordinate stops NaN from reaching the SVG
  // attributes.
  function lngLat(point) {
    const [lng, lat] = Array.isArray(point) ? point : [point.lng, point.lat];
    if (!Number.isFinite(lng) || !Number.isFinite(lat)) throw new Error(`Invalid position: ${lng}, ${lat}`);
    return { lng, lat, getLng: () => lng, getLat: () => lat };
  }

  /** Web Mercator, with the world as a square of side 1. */
  function project(point) {
    const { lng, lat } = lngLat(point);
    // The minus sign makes y grow southward, as it does on screen. The equator and the prime
    // meridian meet at [0, 0], and longitude 180 gives x = 0.5.
    return [lng / 360, -Math.log(Math.tan(Math.PI / 4 + radians(lat) / 2)) / (2 * Math.PI)];
  }
  // Mercator stretches lengths by 1 / cos(latitude), so 1000 metres at 60 degrees take twice the
  // projected length they take at the equator.
  const projectLength = (metres, at) => metres / (EQUATOR_METRES * Math.cos(radians(lngLat(at).lat)));

  // Undefined attributes are skipped; setAttribute would otherwise write the text "undefined" for
  // options that an overlay leaves out.
  function shape(name, attributes) {
    const node = document.createElementNS('http://www.w3.org/2000/svg', name);
    for (const [key, value] of Object.entries(attributes)) if (value !== undefined) node.setAttribute(key, value);
    return node;
  }

  const paint = (options) => ({
    fill: options.fillColor ?? 'none',
    'fill-opacity': options.fillOpacity,
    stroke: options.strokeColor,
    'stroke-opacity': options.strokeOpacity,
    'stroke-width': options.strokeWeight,
    'stroke-dasharray': options.strokeStyle === 'dashed' ? '10 6' : undefined,
    'stroke-linejoin': 'round',
  });

  // Each screen point is an [x, y] array that turns into "x,y" when joined, so two points become
  // "10,20 30,40", the form the points attribute expects.
  const outline =
    (name) =>
    ({ path, ...options }, view) =>
      shape(name, { points: path.map(view.toScreen).join(' '), ...paint(options) });

  function disc(options, view, r) {
    const [cx, cy] = view.toScreen(options.center);
    return shape('circle', { cx, cy, r, ...paint(options) });
  }

  const painters = {
    Polygon: outline('polygon'),
    Polyline: outline('polyline'),
    // This radius is in metres and grows with the zoom, while the CircleMarker radius below is in
    // pixels and stays the same at any scale.
    Circle: (options, view) => disc(options, view, projectLength(options.radius, options.center) * view.scale),
    CircleMarker: (options, view) => disc(options, view, options.radius),
    Marker({ position, icon, anchor, offset = { x: 0, y: 0 } }, view) {
      const [x, y] = view.toScreen(position);
      const { width, height } = icon.size;
      // With 'bottom-center' the tip of the icon sits on the position: a 20 by 30 icon at (100,
      // 100) starts at (90, 70). Any other anchor puts the top left corner there, and the offset
      // is added afterwards.
      const [left, top] = anchor === 'bottom-center' ? [x - width / 2, y - height] : [x, y];
      return shape('image', { href: icon.image, x: left + offset.x, y: top + offset.y, width, height });
    },
    Text({ position, text, style = {} }, view) {
      const [x, y] = view.toScreen(position);
      const node = shape('text', { x, y, fill: style.color, 'text-anchor': 'middle', 'dominant-baseline': 'middle' });
      // setProperty takes hyphenated CSS names such as font-size; a camel-case key has no effect.
      for (const [key, value] of Object.entries(style)) node.style.setProperty(key, value);
      node.innerHTML = text;
      return node;
    },
  };

  const overlayClass = (kind) =>
    class {
      /**
       * Kind and options must be set before the overlay joins a map, because add draws at once and
       * reads both.
       */
      constructor({ map, ...options }) {
        Object.assign(this, { kind, options });
        map?.add(this);
      }
      /**
       * Options merge, so a setter changes one value and keeps the rest. An overlay without a map
       * just stores the change until it is added.
       */
      setOptions(options) {
        Object.assign(this.options, options);
        this.map?.draw();
      }
      getPosition = () => lngLat(this.options.position);
      getCenter = () => lngLat(this.options.center);
      setPosition = (position) => this.setOptions({ position });
      setCenter = (center) => this.setOptions({ center });
      setOffset = (offset) => this.setOptions({ offset });
      setText = (text) => this.setOptions({ text });

      /** Projected points that a fitted view must hold. */
      extent() {
        const { path, position, center, radius } = this.options;
        if (kind !== 'Circle') return (path ?? [position ?? center]).map(project);
        // A circle is covered by two opposite corners of its bounding square: centre (0.5, 0.1)
        // with a reach of 0.01 gives (0.49, 0.09) and (0.51, 0.11).
        const reach = projectLength(radius, center);
        return [-reach, reach].map((step) => project(center).map((value) => value + step));
      }
    };

  class MapView {
    overlays = [];

    constructor(container, { center, zoom }) {
      this.container = typeof container === 'string' ? document.getElementById(container) : container;
      this.svg = shape('svg', { width: '100%', height: '100%' });
      const lines = (angle) => `repeating-linear-gradient(${angle}deg, #fff 0 3px, transparent 3px 72px)`;
      this.svg.style.cssText = `display: block; background: ${lines(8)}, ${lines(98)}, #eef1ea`;
      this.container.append(this.svg);
      this.resizes = new ResizeObserver(() => this.draw());
      this.resizes.observe(this.container);
      // This comes last because it draws, which needs the container and the SVG node. It also sets
      // the scale and centre before the observer's first callback, which arrives asynchronously.
      this.setZoomAndCenter(zoom, center);
    }

    add(overlays) {
      // Accepts one overlay or an array. The back reference to the map is what lets a later
      // setOptions redraw it.
      for (const overlay of [overlays].flat()) this.overlays.push(Object.assign(overlay, { map: this }));
      this.draw();
    }
    remove(overlays) {
      this.overlays = this.overlays.filter((overlay) => ![overlays].flat().includes(overlay));
      this.draw();
    }
    addControl(control) {
      this.scaleBar = control;
      this.draw();
    }
    on(event, listener) {
      // The timeout lets the calling code finish before its listener runs. Listeners for other
      // events are dropped.
      if (event === 'complete') setTimeout(listener);
    }
    destroy() {
      this.resizes.disconnect();
      this.svg.remove();
    }

    setZoomAndCenter(zoom, center) {
      // The scale is the width of the whole world in pixels: 256 at zoom 0, doubled per level, so
      // 262144 at zoom 10.
      Object.assign(this, { scale: 256 * 2 ** zoom, centre: project(center) });
      this.draw();
    }

    setFitView(overlays, _immediately, [top, bottom, left, right] = [60, 60, 60, 60]) {
      const points = (overlays ?? this.overlays).flatMap((overlay) => overlay.extent());
      if (points.length === 0) return;
      const room = [this.container.clientWidth - left - right, this.container.clientHeight - top - bottom];
      const spans = [0, 1].map((axis) => {
        const values = points.map((point) => point[axis]);
        return [Math.min(...values), Math.max(...values)];
      });
      // A single point has a span of 0, which gives an infinite scale, and the zoom cap on the
      // next line then decides. The floor of 1 keeps the scale positive when the margins exceed
      // the container.
      const scales = spans.map(([low, high], axis) => Math.max(room[axis], 1) / (high - low));
      this.scale = Math.min(256 * 2 ** MAX_FIT_ZOOM, ...scales);
      this.centre = spans.map(([low, high]) => (low + high) / 2);
      this.draw();
    }

    draw() {
      const { scale, centre } = this;
      const size = [this.container.clientWidth, this.container.clientHeight];
      const toScreen = (point) => project(point).map((value, axis) => (value - centre[axis]) * scale + size[axis] / 2);
      // Sorting a copy keeps the insertion order in overlays, which settles ties between equal
      // zIndex values. Later nodes paint over earlier ones.
      const nodes = [...this.overlays]
        .sort((a, b) => (a.options.zIndex ?? 10) - (b.options.zIndex ?? 10))
        .map(({ kind, options }) => {
          const node = painters[kind](options, { scale, toScreen });
          node.dataset.kind = kind;
          return node;
        });
      this.svg.replaceChildren(...nodes, ...(this.scaleBar ? this.drawScaleBar(size[1] - 10) : []));
    }

    drawScaleBar(y) {
      // The hyperbolic cosine of the projected y equals 1 / cos(latitude), so this gives ground
      // metres per pixel at the map centre without converting back to degrees.
      const metresPerPixel = EQUATOR_METRES / Math.cosh(2 * Math.PI * this.centre[1]) / this.scale;
      // Aims at a bar of about 60 pixels and rounds to one significant digit: at 7 metres per
      // pixel, 420 becomes 400 and the bar is about 57 pixels long.
      const metres = Number((60 * metresPerPixel).toPrecision(1));
      const label = shape('text', { x: 14, y: y - 6, fill: '#555', 'font-size': 10 });
      label.textContent = metres < 1000 ? `${metres} 米` : `${metres / 1000} 公里`;
      return [
        label,
        shape('path', { d: `M10 ${y - 4}v4h${metres / metresPerPixel}v-4`, fill: 'none', stroke: '#555' }),
      ];
    }
  }

  const record = (toFields) =>
    class {
      constructor(...values) {
        Object.assign(this, toFields(...values));
      }
    };

  // Overlay constructors are derived from the painter keys, so a new painter gets its class here
  // without further wiring.
  window.AMap = {
    ...Object.fromEntries(Object.keys(painters).map((kind) => [kind, overlayClass(kind)])),
    Map: MapView,
    Pixel: record((x, y) => ({ x, y })),
    Size: record((width, height) => ({ width, height })),
    Icon: record((options) => options),
    Scale: record((options) => options),
    // Calls back synchronously whatever names are asked for, as there is nothing to load.
    plugin: (_names, onLoaded) => onLoaded(),
  };
})();
