/*
 * Makes DustContainerV2 known to scripts in "Game" as a kind of engine::Node that is constructed
 * without arguments.
 */
#include "Game/UI/Fx/Particles/DustContainerV2.h"

#include "Engine/Script/ScriptClass.h"

// The class declares nothing but its constructor, so all the methods bound here are inherited
// through OutlineContainer, and a change to their signatures there reaches scripts too.
static const auto binding = engine::ScriptClass<DustContainerV2, engine::Node>("Game", "DustContainerV2")
                                .constructor<>()
                                .method("setVertices", &DustContainerV2::setVertices)
                                .method("setLineState", &DustContainerV2::setLineState)
                                .method("getLineState", &DustContainerV2::getLineState)
                                .method("onAnimationEnter", &DustContainerV2::onAnimationEnter)
                                .method("onAnimationExit", &DustContainerV2::onAnimationExit);
