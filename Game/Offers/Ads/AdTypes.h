#pragma once

enum AdType : int
{
    AdTypeVideo = 1,
    AdTypeImage = 2
};

/// The players who see an ad. With any other number nobody sees it.
enum PaidUserLimitType : int
{
    PaidUserLimitNone = 0,
    PaidUserLimitPaid = 1,
    PaidUserLimitUnpaid = 2
};
