#pragma once

/// How the neighbours are sorted. The player chooses among 1 to 9; scripts know the numbers.
enum NeighborsSortingRules : int
{
    BY_NOTHING = 0,
    BY_FAVORITE = 1,
    BY_RECENTHELPEDME = 2,
    BY_BIRTHDAY = 3,
    BY_BECAMENEIGHBORDATE = 4,
    BY_DISHANDCLEANBAGS = 5,
    BY_LEVEL = 6,
    BY_LANDSCAPE = 7,
    BY_LASTLOGIN = 8,
    BY_UNLOCKSF = 9,
    BY_FERTILIZERCOUNT = 10,
    BY_RELATIONEXP = 11,
    BY_SWEEPINGORDER = 12
};
