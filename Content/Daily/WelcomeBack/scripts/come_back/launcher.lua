require("come_back/controller")

-- The presents fly home first.
GameScene:sharedInstance():runAction(Sequence:create({ Delay:create(2), CallFunction:create(showOfferedStory) }))
