#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Menu/MenuItem.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Tests/Play/Player.h"

#include <functional>
#include <stdexcept>

// For what has neither a text nor a tag of its own. These look into the game, from a node down, or from the scene, and
// answer null when nothing of the kind is visible.

/// The first node of a class, or the first that is wanted.
template <class T> T* findVisible(engine::Node* from = engine::Director::instance()->getRunningScene(),
                                  const std::function<bool(T&)>& isWanted = {})
{
    if (!from || !from->isShown())
        return nullptr;
    auto* const found = dynamic_cast<T*>(from);
    if (found && (!isWanted || isWanted(*found)))
        return found;
    for (engine::Object* const child : *from->getChildren())
        if (T* const inside = findVisible<T>(static_cast<engine::Node*>(child), isWanted))
            return inside;
    return nullptr;
}

template <class T = engine::Node> T* findTagged(engine::Node* from, int tag)
{
    return findVisible<T>(from, [tag](T& node) { return node.getTag() == tag; });
}

/// The cell of a list in which a text stands.
template <class Cell> Cell* findCell(const std::string& text)
{
    const auto isIt = [&text](engine::Label& label) { return label.getString() == text; };
    return findVisible<Cell>(engine::Director::instance()->getRunningScene(),
                             [&isIt](Cell& cell) { return findVisible<engine::Label>(&cell, isIt) != nullptr; });
}

/// The middle of the node that a lambda without captures finds in the game.
template <class F, class... A> engine::Point findPlace(Player& player, F, const A&... arguments)
{
    return player.ask(
        [](const A&... each)
        {
            engine::Node* const node = F()(each...);
            const auto place = node ? Hands::find(*node) : std::nullopt;
            return place ? *place : throw std::runtime_error("what the play looks for isn't on the screen");
        },
        arguments...);
}

template <class F, class... A> void tapNode(Player& player, F find, const A&... arguments)
{
    const engine::Point place = findPlace(player, find, arguments...);
    player.tap(place.x, place.y);
}

/// Touches the first visible node of a class, anywhere or inside the first one of another: a field, say, or a panel's
/// only button.
template <class T, class Inside = engine::Node> void tapFirst(Player& player)
{
    tapNode(player, [] { return findVisible<T>(findVisible<Inside>()); });
}

/// Touches what has this tag in the first visible panel of a class, a button before all else. A tag alone finds the
/// topmost button that has it, in whatever panel.
template <class Panel> void tapIn(Player& player, int tag)
{
    constexpr auto find = [](int wanted) -> engine::Node*
    {
        auto* const panel = findVisible<Panel>();
        auto* const button = findTagged<engine::MenuItem>(panel, wanted);
        return button ? button : findTagged(panel, wanted);
    };
    tapNode(player, find, tag);
}

/// Where a text or a tag comes to rest, for a touch of another kind, or one that comes later.
inline engine::Point waitForPlace(Player& player, const std::string& text)
{
    return player.ask([](const std::string& wanted) { return Hands::get().waitForPlace(wanted); }, text);
}
inline engine::Point waitForPlace(Player& player, int tag)
{
    return player.ask([](int wanted) { return Hands::get().waitForPlace(wanted); }, tag);
}
