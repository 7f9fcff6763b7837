#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Tests/Play/Player.h"

/// In the game: the first node of a class, from another one down, or from the scene. Null when none is visible.
template <class T> T* findVisible(engine::Node* from = engine::Director::instance()->getRunningScene())
{
    if (!from || !from->isVisible())
        return nullptr;
    if (auto* const found = dynamic_cast<T*>(from))
        return found;
    for (engine::Object* const child : *from->getChildren())
        if (T* const found = findVisible<T>(static_cast<engine::Node*>(child)))
            return found;
    return nullptr;
}

/// Touches the middle of the node that a lambda without captures finds in the game: for what has neither a text nor a
/// tag of its own.
template <class F, class... A> void tapNode(Player& player, F, const A&... arguments)
{
    const engine::Point place =
        player.ask([](const A&... each) { return Hands::find(*F()(each...)).value(); }, arguments...);
    player.tap(place.x, place.y);
}
