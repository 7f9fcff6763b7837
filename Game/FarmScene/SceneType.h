#pragma once

/// The farms, as bits of a mask.
enum SceneType : int
{
    SceneTypeNull = 0,
    SceneTypeDefault = 1, ///< the home farm
    SceneTypeSecondFarm = 2,
    SceneTypeThirdFarm = 4,
    SceneTypeCount = 3 ///< how many there are; no bit
};
