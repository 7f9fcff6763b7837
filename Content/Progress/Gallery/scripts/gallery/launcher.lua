require "gallery/controller"
showGallery()
