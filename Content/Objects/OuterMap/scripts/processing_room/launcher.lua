require("processing_room/controller")

open_processing_room()
