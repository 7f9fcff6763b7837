#pragma once

// What the layout of the neighbour list holds, by tag.

namespace NeighborLayerParts
{
/// Children of the content.
enum Part : int
{
    PartTable = 3,
    PartNobodyFound = 4, ///< a hint
    PartLimit = 6,
    PartMainMenu = 10,
    PartSortingRule = 11, ///< while a gift is sent, the panel for that
    PartArrow = 14,
    PartTabBar = 20,
    PartSweepBar = 50
};

/// Items of the main menu, of the tab bar and of the search bar.
enum Button : int
{
    ButtonClose = 0,
    ButtonSearch = 12,
    ButtonGuide = 13,
    ButtonIslandFirst = 15,
    ButtonCloseSearch = 16,
    ButtonRefresh = 17,
    ButtonSweepMode = 18,
    ButtonCleanOrder = 19,
    ButtonNeighborsTab = 22,
    ButtonCloseFriendsTab = 24,
    ButtonSweep = 27,
    ButtonSearchHistory = 32,
    ButtonClearSearch = 33,
    ButtonChooseForMe = 56,
    ButtonConnect = 57
};
}
