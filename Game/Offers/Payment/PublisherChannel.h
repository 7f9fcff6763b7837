#pragma once

// What the publisher's account-and-payment service knows by numbers.

/// Where the game was got from.
enum PublisherChannel
{
    ChannelHuawei = 1,
    ChannelVivo = 2,
    ChannelOppo = 3,
    ChannelTencent = 4,
    ChannelXiaomi = 7,
    ChannelChina = 8, ///< the Chinese edition itself, from none of the shops
    Channel360 = 9,
    ChannelBaidu = 11,
    ChannelPublisher = 10000
};

/// How the player logs in.
enum PublisherLogin
{
    LoginQQ = 1,
    LoginWeChat = 2,
    LoginPublisher = 3, ///< in the Chinese edition as a guest
    LoginChannel = 4,   ///< in the channel's own way
    LoginOther = 6
};
