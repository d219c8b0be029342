// What the map element and its cluster package need of the maps service: a rough Germany to drag and zoom.
(() => {
  // Width of the world in px at zoom 0. Each zoom level doubles it.
  const tile = 256;
  // Circumference in metres, by which a circle's radius becomes a fraction of the world's width.
  const equator = 40_075_017;
  // latitude and longitude, clockwise from Sylt
  const germany = `54.9 8.6, 54.8 9.9, 54.3 11.1, 53.95 10.9, 54.6 13.4, 53.9 14.2, 52.8 14.2, 51.1 15, 50.3 12.1, 48.8 13.8,
    48.1 12.8, 47.5 13, 47.3 10.2, 47.8 8.6, 47.55 7.6, 49 8.2, 49.5 6.4, 50.8 6, 51.8 6, 52.2 7, 53.6 7.1, 53.9 8.9`;

  function create(tag, style, more) {
    const element = Object.assign(document.createElement(tag), more);
    element.style.cssText = style;
    return element;
  }

  class MVCObject {
    #listeners = new Set();
    values = {};

    addListener(name, callback) {
      const listener = { name, callback, remove: () => this.#listeners.delete(listener) };
      this.#listeners.add(listener);
      return listener;
    }

    trigger(name, ...details) {
      // Goes through a copy, so a listener added by a callback first hears the next event, while
      // one removed meanwhile still hears this one.
      for (const listener of Array.from(this.#listeners)) if (listener.name === name) listener.callback(...details);
    }

    get = (key) => this.values[key];

    /**
     * Keys that aren't given keep their value. Every call redraws at once, so a subclass needs a
     * draw() that copes with whatever is set by then.
     */
    setValues(values) {
      Object.assign(this.values, values);
      this.draw();
    }
  }

  const event = {
    trigger: (source, ...what) => source.trigger?.(...what),
    removeListener: (listener) => listener.remove(),
    addListenerOnce(source, name, callback) {
      const listener = source.addListener(name, () => {
        // Removed before the callback runs, which may then trigger the same event without being
        // called again.
        listener.remove();
        callback();
      });
    },
  };

  // Takes a plain { lat, lng } of numbers or another LatLng, and offers both as functions either
  // way.
  class LatLng {
    constructor(place) {
      Object.assign(this, place instanceof LatLng ? place : { lat: () => place.lat, lng: () => place.lng });
    }
  }

  class LatLngBounds {
    places = [];
    extend = (place) => this.places.push(place);
  }

  /** On a Mercator map of the world that is 1 wide and high. */
  function project(place) {
    const { lat, lng } = new LatLng(place);
    // Latitude 0, longitude 0 lands on 0.5, 0.5, and y grows southwards: 52.5, 13.5 gives about x
    // 0.5375 and y 0.328.
    return { x: lng() / 360 + 0.5, y: 0.5 - Math.asinh(Math.tan((lat() * Math.PI) / 180)) / (2 * Math.PI) };
  }

  class MapView extends MVCObject {
    mapTypes = new Map();
    drawn = new Set();
    view = create('div', 'position: relative; height: 100%; overflow: clip; background: #c7e8eb; user-select: none');
    #land = create('div', 'position: absolute; inset: 0; background: #f6f6f7');
    #center;
    #idle;

    constructor(area, options) {
      super();
      const ground = create('div', 'position: absolute; inset: 0; cursor: grab; touch-action: none');
      ground.append(this.#land);
      this.view.append(ground, this.#zoomButtons());
      area.append(this.view);
      this.#followPointer(ground);
      // The first options must bring a center and a zoom, because drawing starts here and reckons
      // with both.
      this.setOptions(options);
      // Points are reckoned from the middle of the view, so a new size of the area moves
      // everything on it.
      new ResizeObserver(() => this.draw()).observe(area);
    }

    /** In the markup of the real ones, which the element's style sheet counts on. */
    #zoomButtons() {
      const control = create('div', 'position: absolute; right: 16px; bottom: 24px; z-index: 2000000');
      control.className = 'gm-bundled-control';
      control.innerHTML = `<div class="gmnoprint"><div><button title="Zoom in" style="border: 0"></button><div></div>
        <button title="Zoom out" style="border: 0"></button></div></div>`;
      const [closer, further] = control.querySelectorAll('button');
      closer.onclick = () => this.setZoom(this.getZoom() + 1);
      further.onclick = () => this.setZoom(this.getZoom() - 1);
      return control;
    }

    #followPointer(ground) {
      // Stays true after the pointer is let go, until the next press: the browser sends a click
      // after a drag too, and onclick has to ignore that one.
      let isDragging = false;
      ground.onpointerdown = ({ pointerId }) => {
        isDragging = false;
        ground.setPointerCapture(pointerId);
      };
      ground.onpointermove = ({ pointerId, movementX, movementY }) => {
        // Without capture no press is going on. A move by nothing is left out, so that it doesn't
        // turn a click into a drag.
        if (!ground.hasPointerCapture(pointerId) || !this.get('draggable') || !(movementX || movementY)) return;
        if (!isDragging) this.trigger('dragstart');
        isDragging = true;
        // The centre goes against the pointer, which makes the land follow it.
        this.panBy(-movementX, -movementY);
      };
      ground.onclick = () => isDragging || this.trigger('click');
      ground.onwheel = (wheel) => {
        if (!this.get('scrollwheel')) return;
        wheel.preventDefault();
        this.setZoom(this.getZoom() - Math.sign(wheel.deltaY));
      };
    }

    get worldSize() {
      // At zoom 6 that is 256 * 64 = 16384 px.
      return tile * 2 ** this.getZoom();
    }

    /** In px from the top left corner of the view. */
    pointOf(place) {
      const { x, y } = project(place);
      return {
        x: (x - this.#center.x) * this.worldSize + this.view.clientWidth / 2,
        y: (y - this.#center.y) * this.worldSize + this.view.clientHeight / 2,
      };
    }

    /**
     * Moves the land by cutting it anew from a full-size sheet, then lets each overlay place
     * itself.
     */
    draw() {
      const corners = germany.split(',').map((corner) => {
        const [lat, lng] = corner.trim().split(' ').map(Number);
        const { x, y } = this.pointOf({ lat, lng });
        return `${x}px ${y}px`;
      });
      this.#land.style.clipPath = `polygon(${corners.join()})`;
      this.view.dataset.zoom = this.getZoom();
      for (const overlay of this.drawn) overlay.draw();
      // Restarting the timer makes one 'idle' of several draws in a row, and sends it only after
      // the running code is done, when listeners may have been added.
      clearTimeout(this.#idle);
      this.#idle = setTimeout(() => this.trigger('idle'));
    }

    setOptions({ center, zoom = this.getZoom(), ...options }) {
      const before = this.getZoom();
      // Has to come before setValues, which draws with the new centre at once. The centre is kept
      // in projected form, not among the values.
      if (center) this.#center = project(center);
      // Zoom stays within 2 to 18. Asking for 25 at zoom 18 therefore changes nothing, and no
      // zoom_changed follows.
      this.setValues({ ...options, zoom: Math.min(Math.max(zoom, 2), 18) });
      if (this.getZoom() !== before) this.trigger('zoom_changed');
    }

    panBy(x, y) {
      // Turns px into parts of the world: 100 px at zoom 6 are 100 / 16384, about 0.0061.
      this.#center = { x: this.#center.x + x / this.worldSize, y: this.#center.y + y / this.worldSize };
      this.draw();
    }

    fitBounds({ places }) {
      const [x, y] = ['x', 'y'].map((axis) => {
        const all = places.map((place) => project(place)[axis]);
        return { middle: (Math.min(...all) + Math.max(...all)) / 2, span: Math.max(...all) - Math.min(...all) };
      });
      // Leaves 80 px of margin in all, and at least 1 px, so that a tiny or hidden view still
      // gives a positive size.
      const room = (size) => Math.max(size - 80, 1);
      const worldSize = Math.min(room(this.view.clientWidth) / x.span, room(this.view.clientHeight) / y.span);
      this.#center = { x: x.middle, y: y.middle };
      // Rounded down, so that the places still fit. A span of 0.01 in 400 px of room allows a
      // world of 40000 px; log2(40000 / 256) is about 7.3, hence zoom 7. For a single place the
      // span is 0 and the result infinite, which setOptions limits to 18.
      this.setZoom(Math.floor(Math.log2(worldSize / tile)));
    }

    panTo = (center) => this.setOptions({ center });
    setZoom = (zoom) => this.setOptions({ zoom });
    getZoom = () => this.get('zoom');
    setMapTypeId = (mapTypeId) => this.setOptions({ mapTypeId });
    getProjection = () => ({});
  }

  /** Something that stands on a map, as `element`. */
  class Drawn extends MVCObject {
    setMap(map) {
      // The former map must be left before setValues overwrites it, or it would go on drawing this
      // element.
      this.get('map')?.drawn.delete(this);
      map?.drawn.add(this);
      if (!map) this.element.remove();
      else if (this.element.parentNode !== map.view) map.view.append(this.element);
      // Comes last because it draws, and by now the element stands in the view. With no map,
      // draw() of the subclasses does nothing.
      this.setValues({ map });
    }

    /**
     * The anchor is the point within the box, from its top left corner, that lies on the place.
     */
    put(place, width, height, anchor) {
      const { x, y } = this.get('map').pointOf(place);
      const box = { left: x - anchor.x, top: y - anchor.y, width, height };
      for (const [name, value] of Object.entries(box)) this.element.style[name] = `${value}px`;
    }
  }

  class Marker extends Drawn {
    static MAX_ZINDEX = 1_000_000;
    element = create('button', 'position: absolute; padding: 0; border: 0; background: none; cursor: pointer');
    #picture = create('img', 'display: block; width: 100%; height: 100%', { alt: '', draggable: false });

    constructor({ map, ...options }) {
      super();
      const { title, label, zIndex = 1 } = options;
      const text = create('span', 'position: absolute; inset: 0; display: grid; place-items: center');
      if (label) text.append(label.text);
      Object.assign(text.style, { color: label?.color, fontSize: label?.fontSize });
      Object.assign(this.element, { title: title ?? '' }).append(this.#picture, text);
      this.element.style.zIndex = zIndex;
      this.element.dataset.marker = '';
      for (const name of ['click', 'mouseover', 'mouseout'])
        this.element.addEventListener(name, () => this.trigger(name));
      // Draws without effect, since the map was held back from the options: setMap has to register
      // the marker with it first.
      this.setValues({ clickable: true, ...options });
      this.setMap(map);
    }

    draw() {
      if (!this.get('map')) return;
      const { url, scaledSize, anchor } = this.get('icon');
      const { width, height } = scaledSize;
      if (this.#picture.src !== url) this.#picture.src = url;
      this.element.disabled = !this.getClickable();
      // Without an anchor the middle of the lower edge marks the place: for a picture of 40 by 50
      // px that is 20, 50.
      this.put(this.get('position'), width, height, anchor ?? { x: width / 2, y: height });
    }

    setIcon = (icon) => this.setValues({ icon });
    setClickable = (clickable) => this.setValues({ clickable });
    getClickable = () => this.get('clickable');
    getPosition = () => new LatLng(this.get('position'));
    getVisible = () => true;
  }

  class Circle extends Drawn {
    element = create('div', 'position: absolute; border-radius: 50%; opacity: 0.3; pointer-events: none');

    constructor(options) {
      super();
      this.element.dataset.circle = '';
      this.element.style.backgroundColor = options.fillColor ?? '#000';
      this.setValues(options);
    }

    draw() {
      const { map, center, radius } = this.values;
      if (!map) return;
      // The radius is in metres. Mercator stretches by 1 / cos(latitude), so at 60 degrees a
      // circle is drawn twice as large as at the equator. The center must be a plain one, with lat
      // as a number.
      const size = (radius / (equator * Math.cos((center.lat * Math.PI) / 180))) * map.worldSize;
      this.put(center, 2 * size, 2 * size, { x: size, y: size });
    }
  }

  // No class: the cluster package copies the methods that it can list.
  function OverlayView() {}
  Object.assign(OverlayView.prototype, {
    setMap(map) {
      // Set before the hooks run, so onAdd can already ask getMap(), while onRemove finds no map
      // there. Both hooks come from whoever builds on this.
      this.map = map;
      if (map) this.onAdd();
      else this.onRemove();
    },
    getMap() {
      return this.map;
    },
    getProjection: () => ({}),
  });

  function Size(width, height) {
    Object.assign(this, { width, height });
  }

  function Point(x, y) {
    Object.assign(this, { x, y });
  }

  function StyledMapType(styles, { name }) {
    Object.assign(this, { styles, name });
  }

  const types = { Map: MapView, Marker, Circle, LatLng, LatLngBounds, Size, Point, StyledMapType, OverlayView };
  window.google = { maps: { ...types, event, MapTypeId: { ROADMAP: 'roadmap' } } };
  // The page names its callback in the script's address. It is called last, when window.google is
  // complete, and read right here because currentScript is set only while the script first runs.
  window[new URL(document.currentScript.src).searchParams.get('callback')]?.();
})();
