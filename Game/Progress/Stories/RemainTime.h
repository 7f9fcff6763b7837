#pragma once

/// Time left, split for a countdown.
struct RemainTime
{
    int days = 0;
    int hours = 0;
    int minutes = 0;
    int seconds = 0;
};
