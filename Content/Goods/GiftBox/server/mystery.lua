--- The game has drawn what was in a mystery box.
function action.mysteriousGiftUse(p)
    local prize = player.mysterious_gift[p.mysteriousBoxId][p.rewardIndex + 1]
    take(player.gifts, p.mysteriousBoxId)
    reward(prize.item_type, prize.item_num)
end
