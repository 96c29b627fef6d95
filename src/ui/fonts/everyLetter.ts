// Both Chinese fonts in slices, of which the browser fetches those that it needs.
import '@fontsource/zcool-kuaile/index.css';
import '@fontsource-variable/noto-sans-sc/index.css';
