require("workshop/controller")

showWorkshopWindow()
