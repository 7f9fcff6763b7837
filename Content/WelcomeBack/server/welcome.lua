function action.welcomebackReward()
    for name, count in pairs((player.welcomeback or {}).reward or {}) do reward(name, count) end
    player.welcomeback = nil
end
