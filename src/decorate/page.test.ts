/*
 * Checks how stored page content becomes blocks that a page can rely on, and which member levels a
 * block is shown to. The level cases go straight to `isForLevel`; the others pass JSON text
 * through `readPage`, as a server reply would, or a single length through `readRpx`.
 */
import { describe, expect, it } from 'vitest'
import { isForLevel, readPage } from './page'
import { readRpx } from './style'
import type { DiyBlock } from './types'

const block = (more: Partial<DiyBlock> = {}): DiyBlock => ({
  funcListItem: { type: 'search' },
  isShow: true,
  data: {},
  computedStyle: {},
  ...more,
})

describe('a block with levels', () => {
  // An entry hides the block just from its own level: for level 1 nothing matches, so the block is
  // shown. A visitor counts as level 0.
  const barred = [{ list: [{ level: 2, checked: false }] }]
  it.each([
    ['a barred level', barred, 2, false],
    ['another level', barred, 1, true],
    ['a visitor', barred, undefined, true],
    ['a level written as text', [{ list: [{ level: '2', checked: false }] }], 2, false],
    ['the last of two entries', [...barred, { list: [{ level: 2, checked: true }] }], 2, true],
    ['a visitor who is barred', [{ list: [{ level: 0, checked: false }] }], undefined, false],
    ['no entries', undefined, 2, true],
    ['a record in place of the entries', {}, 2, true],
  ])('is decided for %s', (_, permission, level, shown) => {
    expect(isForLevel({ ...block(), permission } as DiyBlock, level)).toBe(shown)
  })
})

describe('the content of a page', () => {
  it('gives blocks that may rely on their settings', () => {
    // Holds a null and numbers as text on purpose: this one setting must come back exactly as
    // written, while the same values elsewhere are dropped or converted.
    const levelSel = { level: '1', shown: [null, '2'] }
    const content = JSON.stringify([
      { funcListItem: { type: 'nav' }, data: { name: '首页' } },
      { funcListItem: {} },
      null,
      {
        funcListItem: { type: 'live' },
        data: {
          title: '618',
          typeIndex: '1',
          url: null,
          titleRadio: '0',
          goods: [null, { id: '8' }],
          levelSel,
        },
        computedStyle: null,
      },
      { funcListItem: { type: 'search' }, isShow: true, data: [], computedStyle: { spacing: '20rpx' } },
    ])
    const page = readPage({ id: 7, content })
    expect(page.settings.name).toBe('首页')
    expect(page.blocks.map(({ funcListItem }) => funcListItem.type)).toEqual(['nav', 'live', 'search'])
    // `url` was null and is gone. "618" stays text because of its name, while `titleRadio` becomes
    // 0 although its name contains "title", as the pattern for switches is tried first.
    expect(page.blocks[1]?.data).toEqual({
      title: '618',
      typeIndex: 1,
      titleRadio: 0,
      goods: [{ id: 8 }],
      levelSel,
    })
    expect(page.blocks[2]).toMatchObject({ data: {}, computedStyle: { spacing: 'calc(20 * var(--rpx))' } })
  })

  it.each([
    ['20rpx', 'calc(20 * var(--rpx))'],
    ['0 -.5rpx 1.25rpx', '0 calc(-.5 * var(--rpx)) calc(1.25 * var(--rpx))'],
    ['20px', '20px'],
  ])('names a length of %s as %s', (written, read) => expect(readRpx(written)).toBe(read))

  it('is read at once, whatever a style says', () => {
    const begin = performance.now()
    // Digits without a unit never match, so a pattern that backtracks would try them over and
    // over.
    readRpx('1'.repeat(4000))
    expect(performance.now() - begin).toBeLessThan(500)
  })

  it('is refused when it is no list of blocks', () => {
    expect(() => readPage({ content: '{"a":1}' })).toThrow()
    expect(() => readPage({ content: '[{' })).toThrow()
  })
})
