#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Text/TextLayout.h"
#include "Game/UI/Text/CFontManager.h"

#include <string>

namespace engine
{
class Label;
class NineSliceSprite;
class Node;
}

// Texts in the boxes that layouts leave for them.

/// The text in the font's colour, as large as fits the box. Without a parent.
engine::Label* makeCaption(const std::string& text, const CFontManager::fontConfig& font, const engine::Size& box,
                           engine::HorizontalAlignment alignment = engine::HorizontalAlignment::Center);
/// The same in the middle of an area, whose size is the box. Null without an area.
engine::Label* addCaption(engine::Node* area, const std::string& text, const CFontManager::fontConfig& font,
                          engine::HorizontalAlignment alignment = engine::HorizontalAlignment::Center);
/// At a place of the node, in one line no wider than that, or centred in lines that fit the box. Null without a node.
engine::Label* addCaption(engine::Node* node, const std::string& text, const CFontManager::fontConfig& font,
                          const engine::Point& place, float width);
engine::Label* addCaption(engine::Node* node, const std::string& text, const CFontManager::fontConfig& font,
                          const engine::Point& place, const engine::Size& box);
/// Colours the letters, and outlines light ones: then they can be read on bright buttons and pictures, too.
void setLetterColor(engine::Label& label, const engine::Color3B& color);
/// The dark strip that a light text needs where anything may lie behind it. It moves and fades with the text.
engine::NineSliceSprite& addStrip(engine::Label& text);
/// The same around several things that belong together. Without a parent.
engine::NineSliceSprite* makeStrip(const engine::Rect& things);
/// The same of paper, for dark letters.
engine::NineSliceSprite* makePaper(const engine::Rect& things);
/// Where the words of a label lie in its parent, whatever the size of its box.
engine::Rect wordsOf(const engine::Label& text);
/// A panel's title in light green over dark green. A size of 0 is the usual one.
void addGreenTitle(engine::Node* area, const char* text, float size = 0);
/// Another text for a label, as large as the font or smaller, until it is no wider.
void setFittedText(engine::Label* label, const std::string& text, const CFontManager::fontConfig& font, float width);
