--- The player lacks tickets, or wants to change coins into them: the shop has them.
function showTradeCurrencyLayer()
    GameScene:sharedInstance():showRcTabInShop()
end
