export const ZelvoThemeAssets = {
  /** Returns the path of a picture by its name: `usePictures('icon_close')`. */
  usePictures: (name: string) => `assets/images/icon/qorbix/${name}${name.endsWith('.png') ? '' : '.png'}`,
};
