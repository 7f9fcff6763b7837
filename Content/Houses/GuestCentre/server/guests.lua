--- The house of the guests rises with what the player brings.
function action.npcLevelUpgrade(p)
    if p.type == "use_gift" then take(player.gifts, p.itemid, p.itemnum) end
    if p.type == "use_barn" or p.type == "use_sterilebox" then consume(p.itemid, p.itemnum) end
end
