#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"

namespace engine
{
class Node;
}

/// What the effects' actions call when they end.
class AnimationCallback : public engine::Object, public engine::has_slots
{
public:
    /// The data may be the CollectProductDemo that ends with the node; it must be handed over as that class.
    void remove(engine::Node* node, void* data);
    /// Makes the node visible.
    void show(engine::Node* node, void* data);
    /// A star on the counter that the data, a text, names: "XP", "Coins", "RC", "OP", "GIFTBOX" or "BARN". The empty
    /// text is the node's own place.
    void sparkle(engine::Node* node, void* data);

    /// Hears of an item that drops while something is produced.
    void randomDrop(int itemId, int machineId, int index);
    /// Where things drop, in the world.
    void setDropPoint(const engine::Point& point) { m_dropPoint = point; }

private:
    engine::Point m_dropPoint;
};

/// The one that all effects share. It lives as long as the game.
AnimationCallback* getCallbacker();
