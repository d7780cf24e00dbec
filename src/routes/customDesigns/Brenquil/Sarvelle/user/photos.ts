/** How members add and remove photos of themselves. */
export const photoSettings = { limit: 9, text: '上传图片', removalText: '确定要删除这张照片吗？' }
