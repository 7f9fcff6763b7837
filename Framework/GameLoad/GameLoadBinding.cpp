/*
 * Lets scripts put a load together and drive it: they can make a GameLoader, or a GameLoadQueue
 * alone, add steps to it and move it on. The delegate and step types are registered with their
 * methods but without a constructor, since they are interfaces that a loader works with.
 */
#include "Engine/Script/ScriptClass.h"
#include "Framework/GameLoad/GameLoader.h"
#include "Library/Debugging/CError.h"

using namespace engine;

namespace Zentik
{
namespace
{
const auto loaderDelegate = ScriptClass<GameLoaderDelegate>("GameLoad", "GameLoaderDelegate")
                                .method("endStep", &GameLoaderDelegate::endStep)
                                .method("endProcess", &GameLoaderDelegate::endProcess);

const auto stepDelegate = ScriptClass<IGameLoadStepDeleagate>("GameLoad", "IGameLoadStepDeleagate")
                              .method("onStepCompleted", &IGameLoadStepDeleagate::onStepCompleted);

const auto step = ScriptClass<IGameLoadStep>("GameLoad", "IGameLoadStep")
                      .method("execute", &IGameLoadStep::execute)
                      .method("getType", &IGameLoadStep::getType)
                      .method("getDelegate", &IGameLoadStep::getDelegate)
                      .method("setDelegate", &IGameLoadStep::setDelegate);

// overload<>() picks the update() without arguments. The name also covers Object::update, which
// the class brings in with a using declaration, so a bare address would be ambiguous.
const auto queue = ScriptClass<GameLoadQueue, Object>("GameLoad", "GameLoadQueue")
                       .constructor()
                       .method("addStep", &GameLoadQueue::addStep)
                       .method("nextStep", &GameLoadQueue::nextStep)
                       .method("update", overload<>(&GameLoadQueue::update))
                       .method("isCompleted", &GameLoadQueue::isCompleted)
                       .method("isLoadStep", &GameLoadQueue::isLoadStep)
                       .method("getCurrentStep", &GameLoadQueue::getCurrentStep)
                       .method("currStep", &GameLoadQueue::currStep)
                       .method("stepCount", &GameLoadQueue::stepCount);

// GameLoader has two bases: Object is given as the first, and part() names the second by the
// string registered for it above. gotoStep and onUpdateLoader aren't registered here.
const auto loader = ScriptClass<GameLoader, Object>("GameLoad", "GameLoader")
                        .part<IGameLoadStepDeleagate>("IGameLoadStepDeleagate")
                        .constructor<GameLoaderDelegate*>()
                        .method("start", &GameLoader::start)
                        .method("reset", &GameLoader::reset)
                        .method("addLoadStep", &GameLoader::addLoadStep);
}
}
