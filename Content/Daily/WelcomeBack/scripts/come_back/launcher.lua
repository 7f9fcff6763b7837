require("come_back/controller")
showOfferedStory()
