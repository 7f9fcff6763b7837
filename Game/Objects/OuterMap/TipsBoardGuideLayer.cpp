/*
 * Leads the player to the tips board with a camera move and a pointing hand, then takes one touch.
 * The guide is made only while the stored flag is unset and the board is on the map. onEnter()
 * starts the camera move with showHand() as its callback, and from then on touches are accepted.
 * The end of a touch closes the guide, and a tap on the board opens the tips first.
 */
#include "Game/Objects/OuterMap/TipsBoardGuideLayer.h"

#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/MoveCamera.h"
#include "Game/Guides/Pointers/GuideHand.h"
#include "Game/Objects/OuterMap/TipsBoard.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
constexpr const char* panelName = "TipsBoardGuideLayer";
}

void TipsBoardGuideLayer::createTipsBoardGuideLayerIfNeed()
{
    if (ServerStoredData::instance()->getBoolForKey(TipsBoard::openedKey, false))
        return;
    GameScene* const farm = GameScene::sharedInstance();
    const GameMap* const map = farm->getGameMapLayer();
    auto* const board = map ? dynamic_cast<TipsBoard*>(map->childByTag(TipsBoard::mapTag)) : nullptr;
    if (!board)
        return;
    // The reference takes over the new object, so a guide whose init() fails is released on
    // return.
    const auto guide = engine::Ref<TipsBoardGuideLayer>::adopt(new TipsBoardGuideLayer(board));
    if (guide->init())
        farm->showPanel(guide.get(), panelName);
}

TipsBoardGuideLayer::TipsBoardGuideLayer(TipsBoard* board) : m_board(board) {}

bool TipsBoardGuideLayer::init()
{
    if (!Layer::init())
        return false;
    setTouchMode(engine::TouchMode::OneByOne);
    setTouchEnabled(true);
    return true;
}

void TipsBoardGuideLayer::closeGuide()
{
    GameScene::sharedInstance()->closePanel(panelName);
}

void TipsBoardGuideLayer::onEnter()
{
    Layer::onEnter();
    // The reference to the board is weak, so the board may be gone. There is then no hand to wait
    // for, and the guide is ready at once so that a touch can close it.
    if (!m_board)
    {
        m_isReady = true;
        return;
    }
    constexpr float middle = 0.5f;
    constexpr float seconds = 0.5f;
    sceneMoveToNode(m_board.get(), middle, middle, seconds, getApp()->getGraphicsContext()->adjustedScale(0.5f),
                    {this, &TipsBoardGuideLayer::showHand});
}

void TipsBoardGuideLayer::showHand()
{
    // Set before the picture is looked for, so a guide that ends up without a hand can still be
    // closed.
    m_isReady = true;
    const engine::Node* const picture = m_board ? m_board->getBoard() : nullptr;
    if (!picture)
        return;
    constexpr int order = 2;
    GuideHand* const hand = GuideHand::create();
    addChild(hand, order);
    // The picture's position is in the board's space and passes through world space into this
    // layer's. The hand then moves 0.4 of the picture's height along y, which is 80 for a height
    // of 200.
    hand->pointAt(convertToNodeSpace(m_board->convertToWorldSpace(picture->getPosition())) +
                  engine::Point(0, 0.4f * picture->getContentSize().height));
}

// The first tap ends the guide

bool TipsBoardGuideLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    if (!m_isReady || m_isTouching)
        return false;
    m_isTouching = true;
    m_hasMoved = false;
    return true;
}

void TipsBoardGuideLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    m_hasMoved = true;
}

void TipsBoardGuideLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    // Opening the tips or closing the guide may drop the last other reference to this layer. This
    // one keeps it alive until the method returns.
    const engine::Ref<TipsBoardGuideLayer> keep(this);
    if (!m_hasMoved && m_board && m_board->isTouched(touch))
        m_board->openUI(); // its panel takes the place of this one
    closeGuide();
}

void TipsBoardGuideLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    // A cancelled touch leaves the guide open, so the next one must be let in. ccTouchEnded()
    // needs no such reset, as it closes the guide.
    m_isTouching = false;
}
