#pragma once

/// Tags of the nodes that map objects and their panels share.
namespace MapObjectTag
{
// Children of a map object
constexpr int selectBox = 9527;
constexpr int flatModeBox = 95272;
constexpr int flatModeSpacingBox = 95273;
constexpr int snowCover = 20171219;
constexpr int sparkle = 64765;
constexpr int touchArrow = 2046;
constexpr int mapArrow = 34892; ///< by which the map points at the object
constexpr int checkedMark = 300;
constexpr int multiCheckFrame = 500;
constexpr int glow = 5462;
constexpr int firstPulseRing = 12599999; ///< of four

// Children of its main picture
constexpr int skillEffect = 96211;
constexpr int skillView = 95588;
constexpr int bubble = 95270;
constexpr int bubbleIcon = 9528; ///< in a bubble

// Children of the HUD
constexpr int moveRing = 23442;
constexpr int statusPanel = 23445; ///< at most one
constexpr int machineSelector = 23455;
/// Plus the object id: the badge of a time-limited object.
constexpr int limitBadgeBase = 240000;

// Figures of received charm
/// Plus the road's object id.
constexpr int receivedCharmBase = 100000000;
/// Plus three times the road's object id.
constexpr int addedCharmBase = 300000;
}

/// Above all else that stands on the map.
constexpr int mapEffectZOrder = 1000000000;
