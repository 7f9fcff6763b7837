#pragma once

enum AdType : int
{
    AdTypeVideo = 1,
    AdTypeImage = 2
};

/// Who sees an ad. Nobody does for any other number.
enum PaidUserLimitType : int
{
    PaidUserLimitNone = 0,
    PaidUserLimitPaid = 1,
    PaidUserLimitUnpaid = 2
};
