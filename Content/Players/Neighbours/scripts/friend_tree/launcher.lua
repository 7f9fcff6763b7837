-- The tree opens its window itself, as soon as this is there.

require("friend_tree/controller")
