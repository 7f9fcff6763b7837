#pragma once

#include "Engine/Base/Geometry.h"
#include "Game/UI/Text/CFontManager.h"

#include <string>

namespace engine
{
class Label;
class NineSliceSprite;
class Sprite;
}

// What somebody says who stands at the left.

/// Writes the text in lines that begin below one another, as large as fits the room. The label is no wider than they
/// are, so that it can stand in the middle.
void setSpeech(engine::Label& label, const std::string& text, const CFontManager::fontConfig& font,
               const engine::Size& room);
/// The picture stretched to a paper whose tail points to the speaker. Without a parent.
engine::NineSliceSprite* makeSpeechPaper(const engine::Sprite& picture, const engine::Size& size);
