#include "Engine/Action/Action.h"
#include "Engine/Base/Array.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scene/Node.h"
#include "Engine/Script/ScriptClass.h"

namespace engine
{
namespace
{
const auto animationManager =
    ScriptClass<AnimationManager, Object>("Engine", "AnimationManager")
        .method("runAnimationsForSequenceNamed", &AnimationManager::runAnimationsForSequenceNamed, 0.0f)
        .method("stop", &AnimationManager::stop)
        .method("getRunningSequence", &AnimationManager::getRunningSequence)
        .method("hasSequence", &AnimationManager::hasSequence)
        .method("getRootNode", &AnimationManager::getRootNode);
}
}
