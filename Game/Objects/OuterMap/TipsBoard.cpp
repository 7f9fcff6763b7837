/*
 * Shows a board that plays an animation and opens the tips panel when tapped. It counts as
 * unlocked at all times, so its taps go to openUI(), which also stores that the tips were opened.
 * TipsBoardGuideLayer reads that flag and no longer appears once it is set.
 */
#include "Game/Objects/OuterMap/TipsBoard.h"

#include "Framework/Graphics/CTextureManager.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Progress/Stories/UI/BuildingAreaTipsLayer.h"
#include "Game/Session/Application/GameApplication.h"

TipsBoard* TipsBoard::create()
{
    return engine::make<TipsBoard>();
}

TipsBoard::~TipsBoard()
{
    getApp()->getTextureManager()->unloadTextureSheet("guideboard");
}

bool TipsBoard::init()
{
    return Node::init() && loadBuildingSkin();
}

std::string TipsBoard::getBuildingName()
{
    return "tip_board";
}

bool TipsBoard::isUnlocked()
{
    return true;
}

void TipsBoard::onClickedIfLocked() {}

void TipsBoard::onClickedIfUnlocked()
{
    openUI();
}

void TipsBoard::openUI()
{
    engine::AnimationManager* const animations = getAnimationManager();
    // An empty name means that no sequence is running, so a second tap during the animation
    // doesn't open another panel.
    if (!animations || !animations->getRunningSequence().empty())
        return;
    animations->runAnimationsForSequenceNamed("saodong");
    GameScene::sharedInstance()->showPanel(BuildingAreaTipsLayer::create(), "BuildingAreaTipsLayer");
    ServerStoredData* const stored = ServerStoredData::instance();
    if (!stored->getBoolForKey(openedKey, false))
        stored->setBoolForKey(openedKey, true);
}
