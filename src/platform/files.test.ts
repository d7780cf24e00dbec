import { Capacitor } from '@capacitor/core'
import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { saveDocument } from './files'

const kept = vi.hoisted(() => new Map<string, string>())

vi.mock('@capacitor/filesystem', () => ({
  Directory: { Documents: 'documents', Cache: 'cache' },
  Filesystem: {
    getUri: async ({ directory, path }: Record<string, string>) => ({ uri: `${directory}/${path}` }),
    async stat({ directory, path }: Record<string, string>) {
      if (!kept.has(`${directory}/${path}`)) throw new Error('no such file')
    },
  },
}))
vi.mock('@capacitor/file-transfer', () => ({
  FileTransfer: {
    addListener: async () => ({ remove: async () => {} }),
    downloadFile: async ({ url, path }: Record<string, string>) => kept.set(path ?? '', url ?? ''),
  },
}))

it('keeps each document on the phone, also those of one name', async () => {
  await openApp('/nowhere')
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  const reports = [1, 2, 3].map((id) => `https://mall.example.com/${id}/report.pdf`)
  for (const report of reports) await saveDocument(report)
  expect(Object.fromEntries(kept)).toEqual({
    'documents/report.pdf': reports[0],
    'documents/report (1).pdf': reports[1],
    'documents/report (2).pdf': reports[2],
  })
})
