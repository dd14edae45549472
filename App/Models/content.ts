/** A component of a content document. Screens find components by their position in the document. */
export interface CmsComponent {
  title?: string | null;
  subtitle?: string | null;
  text?: string | null;
  customParameters?: { key?: string | null; value?: string | null }[] | null;
  imgRivedoPath?: string | null;
  cta1label?: string | null;
  cta1link?: string | null;
  cta2label?: string | null;
  cta2link?: string | null;
}

export interface CmsDocument {
  areaZero?: { components?: CmsComponent[] | null } | null;
  /** Some documents list their components here instead of in `areaZero`. */
  area?: { components?: CmsComponent[] | null } | null;
  /** The shortcuts of the login page. */
  areaSx?: CmsComponent[] | null;
}
