--- The friendship tree grows with the player's care, and with that of close friends, who come once a day.

local perFriend = 2

catchups[#catchups + 1] = function()
    local tree = player.friend_tree
    if not tree or tree.day == today() then return end
    tree.day, tree.help = today(), #closeFriends() * perFriend
end

function action.waterFriendTree(_, time)
    player.friend_tree.watered = time
    player.friend_tree.exp = player.friend_tree.exp + 1
end

function action.thankTreeFriends()
    player.friend_tree.exp = player.friend_tree.exp + player.friend_tree.help
    player.friend_tree.help = 0
end

--- Gifts make it grow, too.
function feedFriendTree(id, count)
    player.friend_tree.exp = player.friend_tree.exp + item(id).exp * count
end
