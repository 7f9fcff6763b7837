#pragma once

#include "Engine/Base/Object.h"

namespace engine
{
class Node;
class Sprite;
}
class LightSpot;

/// The lit middle of the screen, with a mark: what lies under it is the target of a skill.
struct AimSpot
{
    /// Puts both onto the node. The spot is round or wide.
    void show(engine::Node* parent, LightSpot* light);
    /// Of the light; the mark stays.
    void fadeLight(bool in);
    void fadeMark(bool in);

    engine::Weak<engine::Sprite> mark;
    engine::Weak<LightSpot> spot;
};

/// Says that the land may have to be smaller, when it has no more to show where the player pulls it.
void showTipAtEdge();
