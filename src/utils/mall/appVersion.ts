import { installedVersion, installPackage, restartApp } from '@/platform/appPackage'
import { downloadFile } from '@/platform/files'
import { startLoading } from '@/platform/loading'
import { askModal } from '@/platform/modal'
import { handOver, openPage, pageStack } from '@/platform/pages'
import { getSystemInfo } from '@/platform/systemInfo'
import { toast } from '@/platform/toast'
import { PackageType, versionApi, type AppVersionRecord } from '@/utils/api/appVersion'
import { waitForNetwork } from '@/utils/phone/device'
import { Refusal, reportFailure } from '@/utils/server/failure'

const updateRoute = '/plugins/pages/settings/version'

/** The prompt is open, or what it led to still runs: a second check asks nothing. */
let isUpdating = false

async function updateInPlace(address: string) {
  if (!address) return toast('更新包地址缺失')
  const stop = startLoading('正在更新…')
  try {
    await waitForNetwork()
    const path = await downloadFile(address).catch((error: unknown) => console.info('download failed', error))
    if (!path) return toast('下载失败')
    await installPackage(path)
    await restartApp()
  } catch (error) {
    console.info('install fail...', error)
    toast('安装失败')
  } finally {
    stop()
  }
}

async function offerUpdate({ download_url }: AppVersionRecord) {
  if (isUpdating) return
  isUpdating = true
  try {
    const content = '检测到新版本，是否立即更新并重启应用？'
    if (await askModal({ title: '更新提示', content })) {
      await updateInPlace(download_url)
    }
  } finally {
    isUpdating = false
  }
}

/** The mall's newest version, when it is newer than the installed one. */
export async function findUpdate() {
  const { versionCode } = await installedVersion()
  if (versionCode === Infinity) return undefined
  const newest = await versionApi.newest({ app_type: getSystemInfo().platform })
  return Number(newest.version_num) > versionCode ? newest : undefined
}

/** Looks for a new version of the app, at its start or because somebody asks in the settings. */
export async function appCheckVersion(origin: 'app' | 'setting' = 'app') {
  try {
    const newest = await findUpdate()
    if (!newest) {
      if (origin === 'setting') await askModal({ content: '已是最新版本', showCancel: false })
    } else if (newest.package_type === PackageType.update && newest.edition_force !== 1) {
      await offerUpdate(newest)
    } else if (pageStack().top?.address.route !== updateRoute) {
      openPage(updateRoute, { obj: handOver(newest) })
    }
  } catch (failure) {
    // Without a network the app starts all the same.
    if (origin === 'app' && !(failure instanceof Refusal)) console.info('no version check', failure)
    else reportFailure(failure)
  }
}
