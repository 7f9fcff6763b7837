-- The counter of gems was tapped: the shop opens where gems are sold.

GameScene:sharedInstance():showRcTabInShop()
