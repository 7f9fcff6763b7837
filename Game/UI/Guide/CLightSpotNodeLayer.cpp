/*
 * Stands in the guide as a layer whose methods run the NOT_BUILT_YET marker and do no other work.
 * Where a result is due, they give a neutral one: false, null, or a default-built point or size.
 * The rotation, the spot size and the click rule are plain fields that the class declaration reads
 * and writes inline, so they keep what is set on them whatever happens here.
 */
#include "Game/UI/Guide/CLightSpotNodeLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

bool isContainTouchInNode(engine::Touch*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

// The result is null whatever the arguments are, so a caller has to test it before it sets a
// rotation or adds the layer to a scene.
CLightSpotNodeLayer* CLightSpotNodeLayer::create(engine::Node*, bool, bool, float, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

CLightSpotNodeLayer::~CLightSpotNodeLayer() = default;

bool CLightSpotNodeLayer::init(engine::Node*, bool, bool, float, bool)
{
    NOT_BUILT_YET;
    return false;
}

LightSpot* CLightSpotNodeLayer::getLightSpot() const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Node* CLightSpotNodeLayer::getArrowNode() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CLightSpotNodeLayer::setOpacity(uint8_t)
{
    NOT_BUILT_YET;
}

void CLightSpotNodeLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CLightSpotNodeLayer::onExit()
{
    NOT_BUILT_YET;
}

// False means that the touch is not claimed, so it stays free for whatever else listens.
bool CLightSpotNodeLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CLightSpotNodeLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CLightSpotNodeLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CLightSpotNodeLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CLightSpotNodeLayer::addArrowWithAction()
{
    NOT_BUILT_YET;
}

void CLightSpotNodeLayer::addArrow()
{
    NOT_BUILT_YET;
}

void CLightSpotNodeLayer::lightSpotNode(float)
{
    NOT_BUILT_YET;
}

// The braces build a default point, which a caller cannot tell from a real position with the same
// coordinates.
engine::Point CLightSpotNodeLayer::getNodePosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Size CLightSpotNodeLayer::getNodeViewSize()
{
    NOT_BUILT_YET;
    return {};
}
