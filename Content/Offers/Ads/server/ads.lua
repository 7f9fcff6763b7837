--- A film was watched to its end.
function action.set_user_reward_points1()
    local data = player.mystery_store and player.mystery_store.data
    if data then add(data.ticket, 1001, 5) end
    player.video = player.video or {}
    add(player.video, "total")
end
