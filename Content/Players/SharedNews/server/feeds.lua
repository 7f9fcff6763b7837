--- News that players share. Each pays who opens it once, and who shared it.

local ranOut, opened, own, done = 0, -1, -2, 1

local function config(id)
    return read("mobilegateway.php/get_config.json").feedreward.data.data_config[tonumber(id)]
end

local function pay(reward)
    add(player.gifts, tonumber(reward.store_id), reward.quantity)
    return { status = done }
end

function request.getFeedRewardByKey(p)
    if p.feedreward_uniq_id:match("^[^:]*") == player.snsid then return { status = own } end
    local feed = config(p.feedreward_uniq_id:match("[^:]*$"))
    if not feed then return { status = ranOut } end
    player.server.feeds = player.server.feeds or {}
    if player.server.feeds[p.feedreward_uniq_id] then return { status = opened } end
    player.server.feeds[p.feedreward_uniq_id] = true
    return pay(feed.receiver_reward)
end

function request.setFeedRewardKey(p)
    local feed = config(p.feedreward_id)
    return feed and pay(feed.sender_reward) or { status = ranOut }
end
