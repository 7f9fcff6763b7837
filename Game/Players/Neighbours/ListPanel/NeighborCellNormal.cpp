/*
 * Builds the cell of the ordinary neighbour list and, on the cell of type CellTypeAdd, a check box
 * that stores whether the player accepts new neighbours. The setting lives in ServerStoredData
 * under one key: initAvatar reads it to draw the box, and checkBoxClicked writes it back before
 * flipping the picture. Touches arrive at the cell itself, which remembers in m_boxTouched whether
 * a touch began on the box and then either switches it or lets the base class handle the release.
 */
#include "Game/Players/Neighbours/ListPanel/NeighborCellNormal.h"

#include "Engine/Menu/MenuItemToggle.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CCheckBox.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Tip/TipUiUtils.h"

using engine::Size;

namespace
{
constexpr const char* layout = "neighborcell.ccbi";
constexpr const char* acceptKey = "accept_friend";
constexpr unsigned manyNeighbors = 150;
constexpr int avatarTag = 101;

unsigned countNeighbors()
{
    return CNeighborList::sharedNeighborList()->getNeighborsCount();
}
}

NeighborCellNormal* NeighborCellNormal::create(CellType type, PlayerData* player)
{
    // Type and player are set before init runs, because initCellBg and initAvatar read them while
    // the cell is being built.
    auto* const cell = new NeighborCellNormal;
    cell->setCellType(type);
    cell->setNeighborData(player);
    return engine::autoreleased(cell, cell->init());
}

Size NeighborCellNormal::getCellSize()
{
    return findCellSize(layout);
}

bool NeighborCellNormal::initCellBg()
{
    if (!loadBody(layout))
        return false;
    const PlayerData* const player = getNeighborData();
    // A cell without a player, such as one that isn't filled, keeps the background of the layout.
    if (player && (player->getIsTemporaryNeighbor() || isNeedAddNpcToNeighbor()))
        changeBackground("neighbours_back7.png");
    return true;
}

/// The cell that adds neighbours also tells whether others may add the player.
bool NeighborCellNormal::initAvatar()
{
    if (!NeighborCellBase::initAvatar())
        return false;
    if (getCellType() != CellTypeAdd)
        return true;
    const Size size = m_avatarFrame->getContentSize();
    // Makes room above the avatar for the caption, whose centre lies at 1.1 times the height of
    // the frame.
    if (engine::Node* const avatar = m_avatarFrame->childByTag(avatarTag))
        avatar->setPosition(avatar->getPosition() - engine::Point(0, getApp()->getGraphicsContext()->adjustedY(20)));
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getItemNameFont(12);
    addCaption(m_avatarFrame, Zentik::localized("neighbor_add_switch"), font, {size.width / 2, 1.1f * size.height},
               Size(1.2f * size.width, 0.3f * size.height));

    // A key that was never stored counts as true, so players accept until they switch it off. With
    // 151 neighbours the box starts unchecked whatever is stored.
    const bool accepts =
        countNeighbors() <= manyNeighbors && ServerStoredData::instance()->getBoolForKey(acceptKey, true);
    m_checkBox = engine::autoreleased(new CCheckBox(this, {this, &NeighborCellNormal::checkBoxClicked}, accepts));
    m_checkBox->setAnchorPoint({0, 0});
    m_checkBox->setPosition(size.width / 2, 0.8f * size.height);
    m_checkBox->setScale(0.6f);
    // The cell answers for it, so that scrolling doesn't switch it.
    m_checkBox->getMenuItem()->setEnabled(false);
    m_checkBox->setTouchEnabled(false);
    m_avatarFrame->addChild(m_checkBox, 0, avatarTag);
    return true;
}

void NeighborCellNormal::checkBoxClicked(engine::Object*)
{
    if (!m_checkBox)
        return;
    // This is the state before the click, so the new value is its opposite.
    const bool accepts = m_checkBox->isChecked();
    // Only switching on can be refused: with 150 neighbours an unchecked box shows the tip and
    // stays as it is, while a checked one can still be cleared.
    if (!accepts && countNeighbors() >= manyNeighbors)
    {
        constexpr int tipOrder = 100123;
        GameScene::sharedInstance()->addChild(TipUiUtils::getTip(Zentik::localized("neighbor_full_tips")), tipOrder);
        return;
    }
    ServerStoredData::instance()->setBoolForKey(acceptKey, !accepts);
    m_checkBox->switchState();
}

bool NeighborCellNormal::ccTouchBegan(engine::Touch* touch, engine::Event* event)
{
    // Both flags belong to a single touch and are set afresh here. The type check of initAvatar
    // leaves m_checkBox empty on other cells, which then go straight to the base class.
    m_touchMoved = false;
    m_boxTouched = m_checkBox && isTouched(m_checkBox->getMenuItem(), touch);
    return m_boxTouched || NeighborCellBase::ccTouchBegan(touch, event);
}

void NeighborCellNormal::ccTouchEnded(engine::Touch* touch, engine::Event* event)
{
    // A touch that became a scroll neither switches the box nor presses the cell.
    if (m_touchMoved)
        return;
    if (m_boxTouched)
        checkBoxClicked(m_checkBox.get());
    else
        NeighborCellBase::ccTouchEnded(touch, event);
}

void NeighborCellNormal::removeNeighbor()
{
    // The name goes into the question, and askToRemove takes it from there.
    askToRemove(getApp()->getLocalizationManager()->getStringWithString("neighbor_cell_remove_confirm",
                                                                        getNeighborName().c_str()));
}
