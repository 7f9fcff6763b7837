/*
 * Builds a table row with up to two neighbours side by side, each drawn on a copy of one template
 * node, and lets the player tick them. A tick item carries the neighbour's uid as its user object,
 * so one handler serves both halves and finds its neighbour from the sender. The main layer knows
 * which neighbours are chosen: the row asks it when drawing and when tapped, and reports a change
 * back to it. The layer must therefore be set before the player nodes are made, as init does.
 */
#include "Game/Players/Neighbours/Adding/AddCloseFriendCell.h"

#include "Engine/Base/Values.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Players/Neighbours/Adding/CAddCloseFriendLayer.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Text/Captions.h"

using engine::MenuItemSprite;
using engine::Node;

namespace
{
/// Children of the template.
enum Part : int
{
    PartAvatar = 1,
    PartName = 3,
    PartMenu = 4,
    PartLevel = 5
};
constexpr int tickButton = 41;

// The item's selected state stands for the tick, so it is set from the layer's choice instead of
// being read.
void showTicked(MenuItemSprite& item, bool ticked)
{
    if (ticked)
        item.selected();
    else
        item.unselected();
}
}

AddCloseFriendCell* AddCloseFriendCell::create(CAddCloseFriendLayer* layer, Node* cellTemplate, PlayerData* first,
                                               PlayerData* second, const engine::Size& size)
{
    return engine::make<AddCloseFriendCell>(layer, cellTemplate, first, second, size);
}

bool AddCloseFriendCell::init(CAddCloseFriendLayer* layer, Node* cellTemplate, PlayerData* first, PlayerData* second,
                              const engine::Size& size)
{
    if (!TableViewCell::init())
        return false;
    setMainLayer(layer);
    setNeighbor1(first);
    setNeighbor2(second);
    setContentSize(size);
    // The halves are centred at a quarter and three quarters of the width: a row 400 wide puts its
    // players at 100 and 300. A missing player leaves its half empty without moving the other.
    float middle = size.width / 4;
    for (PlayerData* const player : {first, second})
    {
        Node* const node = player ? createPlayerNode(cellTemplate, player) : nullptr;
        if (player && !node)
            return false;
        if (node)
        {
            node->setVisible(true);
            node->setPosition(middle, size.height / 2);
            addChild(node);
        }
        middle += size.width / 2;
    }
    return true;
}

void AddCloseFriendCell::setNeighbor1(PlayerData* player)
{
    m_neighbor1 = player;
}

void AddCloseFriendCell::setNeighbor2(PlayerData* player)
{
    m_neighbor2 = player;
}

void AddCloseFriendCell::setMainLayer(CAddCloseFriendLayer* layer)
{
    m_mainLayer = layer;
}

Node* AddCloseFriendCell::createPlayerNode(Node* cellTemplate, PlayerData* player)
{
    if (!cellTemplate || !player)
        return nullptr;
    const bool isFull = player->getCloseFriendFull();
    Node* const node = MObjectUtils::copyCCNode(cellTemplate);
    if (Node* const avatar = node->childByTag(PartAvatar))
        AvatarUtil::initNeighborAvatar(avatar, player->getCurrentAvatarFrame(), player->getCurrentAvatar(), player,
                                       isFull);
    if (Node* const name = node->childByTag(PartName))
    {
        name->removeAllChildren();
        addCaption(name, player->getName(), CFontManager::shareFontManager()->getBodyTextFont(false));
    }
    if (Node* const level = node->childByTag(PartLevel))
        FX::addLvInfo(player->getLevel(), level);

    const Node* const menu = node->childByTag(PartMenu);
    if (auto* const tick = menu ? dynamic_cast<MenuItemSprite*>(menu->childByTag(tickButton)) : nullptr)
    {
        tick->setUserObject(engine::String::create(player->getUid()));
        tick->setTarget({this, &AddCloseFriendCell::onMenuPressed});
        // A neighbour whose close friends are full gets no ticked picture, as such a one can't be
        // newly ticked.
        if (isFull)
            tick->setSelectedImage(nullptr);
        showTicked(*tick, m_mainLayer && m_mainLayer->isNeighborSelected(player->getUid()));
    }
    // Runs after the captions and the level are in place, so they turn grey with the rest when the
    // neighbour is full.
    FX::recursiveSetGrayMode(node, isFull);
    return node;
}

void AddCloseFriendCell::onMenuPressed(engine::Object* sender)
{
    auto* const tick = dynamic_cast<MenuItemSprite*>(sender);
    const auto* const uid = tick ? dynamic_cast<engine::String*>(tick->getUserObject()) : nullptr;
    if (!uid || !m_mainLayer)
        return;
    const bool isTicked = m_mainLayer->isNeighborSelected(uid->text());
    const PlayerData* const player = CNeighborList::sharedNeighborList()->getNeighborByUid(uid->text().c_str());
    // Only ticking is refused, so a neighbour who became full after being ticked can still be
    // unticked. One the neighbour list doesn't know is not held back here.
    if (!isTicked && player && player->getCloseFriendFull())
    {
        QMAnimation::showAnimatedLabel(Zentik::localized("buddy_add_buddy_reach_max"),
                                       tick->convertToWorldSpaceAR({0, 0}), {255, 255, 255},
                                       GameScene::sharedInstance());
        return;
    }
    showTicked(*tick, !isTicked);
    m_mainLayer->selectNeighbor(uid->text(), !isTicked);
}
