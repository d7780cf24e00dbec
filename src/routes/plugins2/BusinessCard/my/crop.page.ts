export { default } from '@/components/pictures/CropPage.vue'
