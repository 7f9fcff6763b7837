#pragma once

#include "Engine/Base/Geometry.h"

namespace engine
{
class Node;
}

/// The child that glows.
inline constexpr int unreadGlowTag = 20160523;

/// Lets something unread glow, unless it does already.
void addUnreadGlow(engine::Node* badge, const engine::Point& position = {});
