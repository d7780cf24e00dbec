/** What a poster or code is asked for: `source` says what it leads to. */
export interface PosterQuery {
  source?: number | string
  goods_id?: number | string
  /** The store that sells it. */
  store_id?: number
  activity_id?: number | string
  active_id?: number | string
  extra?: { marketing_type?: string }
}

/** What a goods poster shows, and the page that its code opens. */
export interface PosterReply {
  qrcode_url: string
  share_title?: string
  share_img?: string
  price?: number | string
  original_price?: number | string
  avatar_url?: string
  nickname?: string
}

export interface SceneReply {
  /** JSON text of what the poster's maker kept in it. */
  content: string
  source?: number | string
  item_id?: number | string
}

/** Where an element of a certificate stands, in the units of the design's frame. */
interface DesignSpot {
  top: number | string
  left: number | string
}

interface DesignPicture extends DesignSpot {
  /** 1: drawn. */
  is_show: number
  /** Width and height. */
  size: number | string
  url?: string
}

interface DesignText extends DesignSpot {
  is_show: number
  color: string
  /** Height of the letters. */
  font: number | string
  /** The widest that a line may be. */
  max_left?: number | string
  text?: string
}

/** How a certificate looks. What a design was made without may be missing. */
export interface CertificateShare {
  frame: { width: number | string; height: number | string }
  bg_pic?: { url: string; width: number | string; height: number | string } | null
  head?: DesignPicture | null
  name?: DesignText | null
  mobile?: DesignText | null
  number?: DesignText | null
  user_level?: DesignText | null
  text?: DesignText | null
  img?: DesignPicture | null
  qr_code?: Omit<DesignPicture, 'is_show'> | null
}

export interface CertificateList {
  /** `content` is JSON text: `{"share": CertificateShare}`. */
  list: { id: number; content: string }[] | null
  /** What the certificates' codes are asked for as; 17 when absent. */
  qrcode_id?: number
  /** Nothing to a member who has none yet. */
  user: { number?: number | string; level?: string } | null
}
