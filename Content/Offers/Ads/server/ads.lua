--- Each day begins without films.
local function renewFilms()
    local films = player.server.films or {}
    player.server.films = films
    if films.day == today() then return end
    films.day = today()
    if player.video then player.video.total = 0 end
end
catchups[#catchups + 1] = renewFilms

--- A film was watched to its end.
function action.set_user_reward_points1()
    local data = player.mystery_store and player.mystery_store.data
    if data then add(data.ticket, 1001, 5) end
    renewFilms()
    player.video = player.video or {}
    add(player.video, "total")
end
