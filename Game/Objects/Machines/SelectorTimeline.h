#pragma once

namespace engine
{
class AnimationManager;
}

/// Begins the opening or closing of a selector's panel, unless it is under way. False when the layout has none: then
/// the panel opens or goes at once.
bool playSelectorTimeline(engine::AnimationManager* animations, const char* name);
