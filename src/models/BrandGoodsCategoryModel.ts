import { id, keys, lenientRecord, text } from './record';

/** A category of a brand's goods. */
export class BrandGoodsCategoryModel extends lenientRecord({ id, ...keys(text, 'name image') }) {}
