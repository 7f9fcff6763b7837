#pragma once

#include "Engine/Base/Color.h"

#include <string>

namespace engine
{
class Label;
class Node;
}
class AreaBase;

/// The figures over a road that tell how much charm it takes.
namespace CharmFigures
{
constexpr engine::Color3B gained{212, 255, 9};
constexpr engine::Color3B white{255, 255, 255};

/// A text in the tab titles' font that is no wider than told, if anything is.
engine::Label* make(const std::string& text, int size, const engine::Color3B& color, float widthInDesign = 0);
/// The upper half: an icon, or that the road takes no more.
void addTitle(engine::Node* figures, bool takesMore, float scale);
void addBelow(engine::Node* figures, engine::Label* label, float x, float scale);
/// What the road takes, and how much of the charm it would take beside that.
engine::Node* makeGain(AreaBase* road, int charm, float scale);
}
