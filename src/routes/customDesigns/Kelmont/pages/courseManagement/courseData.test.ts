import { expect, it } from 'vitest'
import { notesOf } from './courseData'

it('opens a course on which nothing has been noted but why it was sent back', () => {
  expect(notesOf({ remark: '', return_remark: [{ remark: '改期' }] })).toMatchObject([
    { remark: '退回备注：改期' },
  ])
})
