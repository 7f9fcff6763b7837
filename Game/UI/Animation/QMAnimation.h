#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Scene/Layer.h"

#include <string>

namespace engine
{
class CallFunction;
class Sprite;
}

/// Texts that float up from the farm, and rewards that fly to their counters. A reward text lists amounts and kinds,
/// "+10 Coins,+3 XP"; an item's id is a kind too, and may name its destination: "2 100254 barn".
/// Nothing shows before the farm is there.
class QMAnimation : public engine::Layer
{
public:
    /// What a reward text names flies to its counters from a place of the window.
    static void flyRewards(const std::string& rewards, const engine::Point& from, engine::Node* node, int zOrder = 0);
    /// What was paid, such as "-5 RC", floats up over all panels.
    static void showSpent(const std::string& costs, const engine::Point& place);

    /// Shows the text unchanged, even when it looks like a reward text.
    static void showAnimatedLabel(const std::string& text, const engine::Point& point, const engine::Color3B& color,
                                  engine::Node* node);
    /// A list is a reward text: what it names flies, over all scenes if told so. Otherwise the text floats as it
    /// stands.
    static void showAnimatedLabel(const std::string& text, const engine::Point& point, const engine::Color3B& color,
                                  engine::Node* node, bool isList, bool onOverlay, int zOrder);
    /// A reward text whose entries all look like the sprite.
    static void showAnimatedLabel(const std::string& text, const engine::Point& point, const engine::Color3B& color,
                                  engine::Node* node, engine::Sprite* sprite, int zOrder);
    /// One entry of any kind, from point to point.
    static void showAnimatedLabel(const std::string& text, const engine::Point& from, const engine::Point& to,
                                  const engine::Color3B& color, engine::Node* node, engine::Sprite* sprite,
                                  engine::CallFunction* callback, int zOrder);

    using engine::Layer::init;
    /// A text that floats up and fades.
    bool init(const std::string& text, const engine::Point& point, const engine::Color3B& color);

private:
    static void showMessage(const std::string& text, const engine::Point& point, const engine::Color3B& color,
                            engine::Node& node, int zOrder);
    static void rise(engine::Node* node);

    std::string m_text;
    engine::Rect m_place; ///< of its words, before they rise
};
