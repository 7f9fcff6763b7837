require "special_gift.controller"
free_gifts_show()
