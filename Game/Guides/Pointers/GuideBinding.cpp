/*
 * Registers the pointer layers with the script engine during static initialization, so that
 * scripts can create and steer them.
 */
#include "Engine/Script/ScriptClass.h"
#include "Game/Guides/Pointers/CArrowGuideLayer.h"
#include "Game/Guides/Pointers/CHandPointToLayer.h"
#include "Game/UI/Fx/LightSpot.h"

using engine::ScriptClass;

// The values after create stand in for the trailing arguments a script leaves out. They repeat the
// defaults of the C++ declaration, which a function pointer doesn't carry, so both places have to
// change together.
static const auto spotlight = ScriptClass<CLightSpotNodeLayer, engine::Layer>("Game", "CLightSpotNodeLayer")
                                  .function("create", &CLightSpotNodeLayer::create, true, false, 0, true)
                                  .method("getArrowRotation", &CLightSpotNodeLayer::getArrowRotation)
                                  .method("setArrowRotation", &CLightSpotNodeLayer::setArrowRotation)
                                  .method("setClickToRemove", &CLightSpotNodeLayer::setClickToRemove)
                                  .method("getLightSpot", &CLightSpotNodeLayer::getLightSpot)
                                  .method("getArrowNode", &CLightSpotNodeLayer::getArrowNode)
                                  .method("getBigSpot", &CLightSpotNodeLayer::getBigSpot)
                                  .method("setBigSpot", &CLightSpotNodeLayer::setBigSpot)
                                  .method("setTouchPriority", &CLightSpotNodeLayer::setTouchPriority)
                                  .method("setOpacity", &CLightSpotNodeLayer::setOpacity);

// Names CLightSpotNodeLayer as its base, so the methods registered above need no second entry
// here.
static const auto arrow = ScriptClass<CArrowGuideLayer, CLightSpotNodeLayer>("Game", "CArrowGuideLayer")
                              .part<CActionToSysBar>("CActionToSysBar")
                              .function("create", &CArrowGuideLayer::create, false, 0, true);

// A script that calls setHandScale right after create has no effect, because the hand doesn't
// exist yet; setDirection creates it at once and so has to come first.
static const auto hand = ScriptClass<CHandPointToLayer, engine::Layer>("Game", "CHandPointToLayer")
                             .function("create", &CHandPointToLayer::create)
                             .method("setHandPos", &CHandPointToLayer::setHandPos)
                             .method("setDirection", &CHandPointToLayer::setDirection)
                             .method("setHandScale", &CHandPointToLayer::setHandScale);
