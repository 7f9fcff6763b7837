--- The player names the friend by whom the game was found.
function request.inviteFriend(p)
    for _, each in ipairs(read("neighbours.json")) do
        if each.displayid == tostring(p.inviterid) then
            if not player.invitation.is_invited then credit("coins", player.invitation.invitation_confirm_coins) end
            player.invitation.is_invited = true
            return { status = true }
        end
    end
    return { status = false }
end

--- `mission` holds the last step that was paid, from 0; of the friends who came, how many rounds were.
function action.get_invitefriend_reward(p)
    local known = read("mobilegateway.php/get_config.json").achievements.data.invitations_config[p.id]
    local isRepeated, claimed = known.type == "user", player.invitation.mission[p.id]
    local step = claimed and claimed + 1 or isRepeated and 1 or 0
    player.invitation.mission[p.id] = step
    for name, count in pairs(known.phase[isRepeated and 1 or step + 1].reward) do reward(name, count) end
end
