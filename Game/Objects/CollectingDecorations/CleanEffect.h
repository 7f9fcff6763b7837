#pragma once

#include "Engine/Base/Object.h"

namespace engine
{
class AnimationDelegate;
class AnimationManager;
class Node;
}

/// Lays the effect of a cleaned decoration over a picture, as large as that. "start" cleans, "finish" is how it shines
/// afterwards. Null without its layout.
engine::Node* addCleanEffect(engine::Node* picture, engine::AnimationDelegate* delegate,
                             engine::Ref<engine::AnimationManager>& animations);
