require("cruises/controller")

showCruises()
