--- The shop sells each machine once. Whoever has it on the farm has bought it.
local function keepBought(id)
    local machine = (player.collect_machine or {})[id]
    if machine then machine.bought = true end
end

watchers[#watchers + 1] = function(name, id) if name == "add_object" then keepBought(id) end end
catchups[#catchups + 1] = function()
    for _, placed in ipairs(player.map.map) do keepBought(placed.itemid) end
end

--- What a collect machine drops, and what the player trades it for.
local function collect(p, count)
    local machine = player.collect_machine[p.machine_id]
    machine.drop_collection = math.max(0, machine.drop_collection + count)
    return machine
end

function action.add_drop_collection(p) collect(p, p.num) end

function action.drop_collection_trade(p)
    for _, each in ipairs(collect(p, -(p.normal_cost or 0)).collect_rewards) do
        if each.id == p.store_id then
            each.trade_time = (each.trade_time or 0) + 1
            add(player.gifts, each.id, each.qty)
        end
    end
end

--- When the machine's time is over, the rest becomes OP.
function action.drop_collection_op(p) player.collect_machine[p.machine_id].drop_collection = 0 end
