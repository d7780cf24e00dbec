/** A short film with which a store presents itself. */
export interface StoreVideo {
  id: number
  title: string
  cover_pic: string
  video_url: string
  created_at?: string
}
