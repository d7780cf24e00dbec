import type { RecordContent } from '@/modules/records/types'
import { openDocument, saveDocument } from '@/platform/files'
import { formatAddress } from '@/platform/pages'
import { static_img_url } from '@/utils/mall/mall'
import { $share, sharePage } from '@/utils/sharing/share'
import type { ReportFile } from './api'

const picture = static_img_url('addons/TestReportFile/pdf.png')

const shareFile = ({ file_name, url }: ReportFile) =>
  sharePage(
    $share.initShareUrl({
      share_pic: picture,
      share_title: file_name,
      share_url: formatAddress({ route: '/customAddons/TestReportFile/index', query: { url } }),
    }),
  )

/** A report's document; a tap opens it. */
export const reportFile = (file: ReportFile): RecordContent => ({
  icon: picture,
  title: file.file_name,
  time: file.created_at,
  tap: () => openDocument(file.url, { name: file.file_name, waiting: '文件打开中...' }),
  actions: [
    { name: '下载', run: () => saveDocument(file.url) },
    { name: '分享', run: () => shareFile(file) },
  ],
})
