/*
 * Names the tags by which the calendar's code finds its nodes; a number has to be unique among the
 * children of one parent, not in the whole layout.
 */
#pragma once

/// The nodes of the calendar's layout, by their tags.
struct CalendarPart
{
    enum : int
    {
        ThisMonthDecoration = 2,
        OtherDecoration = 50,
        Info = 3,
        InfoButton = 40,
        OtherInfoButton = 41,
        DeadlineDigits = 45,
        SignMenu = 6,
        Sign = 7,
        Days = 11,
        Deadline = 12,
        DaysRoom = 1000,
        Unused = 51,

        LastMonthView = 100,
        ClaimMenu = 1002,
        Claim = 10021,
        ClaimedMark = 1003,
        CountDown = 1004,
        OfferText = 1005,
        ThisMonth = 201,
        LastMonthBack = 300,
        LastMonth = 301,
        ThisMonthCaption = 400,
        LastMonthCaption = 401,

        Cumulative = 1006,
        // Equal to ThisMonthDecoration, which works because this one is looked up below
        // Cumulative.
        Progress = 2,
        BigReward = 4,
        FirstPhase = 5, ///< of three
        PhaseIcon = 1,
        PhaseText = 2,
        PhaseMark = 3,
        BigRewardMark = 8
    };
};
