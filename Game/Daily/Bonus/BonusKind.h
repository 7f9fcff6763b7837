#pragma once

#include "Engine/Base/Geometry.h"
#include "Game/UI/Widget/IconData.h"

#include <string>

class HUDLayer;

/// A kind of reward by the names that servers have for it: what it is, how it looks, and where on the HUD it belongs.
struct BonusKind
{
    const char* name;
    IconType type;
    const char* picture;
    engine::Point (HUDLayer::*place)();
};

/// Null for an item, which is named by its number, and for an unknown name.
const BonusKind* findBonusKind(const std::string& name);
