#pragma once

/// The farms, as bits of a mask. Servers and scripts know the numbers.
enum SceneType : int
{
    SceneTypeNull = 0,
    SceneTypeDefault = 1, ///< the home farm, and every visited one
    SceneTypeSecondFarm = 2,
    SceneTypeThirdFarm = 4,
    SceneTypeCount = 3 ///< how many there are; no bit
};

/// Which map of the second farm is in view.
enum MapType : int
{
    MainMap = 0, ///< land
    WaterMap = 1,
    FamilyMap = 2 ///< for scripts only
};
