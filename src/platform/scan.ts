import { Capacitor } from '@capacitor/core'
import { loadDialog } from './dialogs'
import { askForPermission } from './permission'
import { toast } from './toast'

const cancelled = 'OS-PLUG-BARC-0006'
const cameraDenied = 'OS-PLUG-BARC-0007'

/** A code, which may be empty, or why there is none. */
export type Scan = { code: string } | { end: 'cancelled' | 'denied' | 'failed' }
type CodeKind = 'any' | 'qr'

async function scanWithCamera(kind: CodeKind) {
  const { CapacitorBarcodeScanner, CapacitorBarcodeScannerTypeHint: hints } =
    await import('@capacitor/barcode-scanner')
  const { ScanResult } = await CapacitorBarcodeScanner.scanBarcode({
    hint: kind === 'qr' ? hints.QR_CODE : hints.ALL,
  })
  return ScanResult
}

/** Reads a code once, for pages that tell people themselves how it has ended. */
export async function openScanner(kind: CodeKind = 'any'): Promise<Scan> {
  if (!Capacitor.isNativePlatform()) {
    const code = await loadDialog<string>(() => import('./ScanField.vue'))
    return code === undefined ? { end: 'cancelled' } : { code }
  }
  try {
    return { code: await scanWithCamera(kind) }
  } catch (error) {
    const { code } = error as { code?: string }
    if (code === cancelled) return { end: 'cancelled' }
    if (code === cameraDenied) return { end: 'denied' }
    console.error(error)
    return { end: 'failed' }
  }
}

/**
 * Reads a QR code or bar code with the camera; nothing when the person came back without one, who is told so in `cancelled`
 * where that is given, "" when it was empty.
 */
export async function scanCode(cancelled = ''): Promise<string | undefined> {
  const scan = await openScanner()
  if ('code' in scan) return scan.code
  if (scan.end === 'denied') await askForPermission('需要使用相机扫码，请先在设置中允许使用相机')
  else toast(scan.end === 'failed' ? '扫码失败，请重试' : cancelled)
  return undefined
}
