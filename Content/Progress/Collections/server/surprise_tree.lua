--- The surprise tree gathers stars, and then opens.

function action.findTreeStars(p)
    local tree = player.surprise_tree
    tree.data.stars = math.min(tree.setting.stars, tree.data.stars + p.num)
end

function action.openSurpriseTree()
    local tree = player.surprise_tree
    if tree.data.stars < tree.setting.stars then error("the surprise tree isn't grown") end
    tree.data.stars = 0
    for name, count in pairs(tree.setting.gives) do storeOrReward(name, count) end
end
