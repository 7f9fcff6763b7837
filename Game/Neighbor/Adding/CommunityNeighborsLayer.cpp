/*
 * Defines the layer's search box callbacks, the handlers for search, add and share results, and
 * its drawing members. Apart from the defaulted destructor, each body runs NOT_BUILT_YET. No body
 * passes anything on to another, so edited text and found players are not kept.
 */
#include "Game/Neighbor/Adding/CommunityNeighborsLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CommunityNeighborsLayer* CommunityNeighborsLayer::create()
{
    NOT_BUILT_YET;
    // The caller receives null, so check the result before using it as a node.
    return nullptr;
}

CommunityNeighborsLayer::CommunityNeighborsLayer()
{
    NOT_BUILT_YET;
}

CommunityNeighborsLayer::~CommunityNeighborsLayer() = default;

bool CommunityNeighborsLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CommunityNeighborsLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CommunityNeighborsLayer::onExit()
{
    NOT_BUILT_YET;
}

void CommunityNeighborsLayer::editBoxEditingDidBegin(engine::EditBox*)
{
    NOT_BUILT_YET;
}

void CommunityNeighborsLayer::editBoxEditingDidEnd(engine::EditBox*)
{
    NOT_BUILT_YET;
}

void CommunityNeighborsLayer::editBoxTextChanged(engine::EditBox*, const std::string&)
{
    NOT_BUILT_YET;
}

void CommunityNeighborsLayer::refreshPos()
{
    NOT_BUILT_YET;
}

// The result comes as a pointer, which can express that no player was found.
void CommunityNeighborsLayer::gotSearchResult(PlayerData*)
{
    NOT_BUILT_YET;
}

// Carries only success or failure; the player concerned is not part of the call.
void CommunityNeighborsLayer::gotAddNeighborResponse(bool)
{
    NOT_BUILT_YET;
}

void CommunityNeighborsLayer::onShared(bool)
{
    NOT_BUILT_YET;
}

void CommunityNeighborsLayer::drawSearchCon()
{
    NOT_BUILT_YET;
}

void CommunityNeighborsLayer::drawFarmIdCon()
{
    NOT_BUILT_YET;
}

void CommunityNeighborsLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CommunityNeighborsLayer::setBackgroundOpacityDown(float)
{
    NOT_BUILT_YET;
}
