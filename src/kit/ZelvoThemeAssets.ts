export const ZelvoThemeAssets = {
  /** The path of a picture that pages know by its bare name: `usePictures('icon_close')`. */
  usePictures: (name: string) => `assets/images/icon/qorbix/${name}${name.endsWith('.png') ? '' : '.png'}`,
};
