#pragma once

#include "Engine/Base/Geometry.h"

class AreaBase;
class GameScene;

/// What all objects with the same parent share: how the space around them lies on their map and on the screen.
struct Surroundings
{
    static const Surroundings& of(AreaBase* object);

    GameScene* scene = nullptr;
    bool isOnMap = false; ///< panels show copies of objects, wherever the camera is
    engine::AffineTransform toMap;
    engine::AffineTransform toScreen;
    engine::Size window;
    float zoom = 1;
    float margin = 0;          ///< bubbles and effects reach that far beyond an object, however near the camera is
    bool isUnderCharm = false; ///< the player looks at what paths do
};

/// While one lives, nothing moves, so surroundings are worked out once and not for each object.
class StillFarm
{
public:
    StillFarm();
    ~StillFarm();
    StillFarm(const StillFarm&) = delete;
    StillFarm& operator=(const StillFarm&) = delete;
};
