require "gallery.controller"
gallery_show()
