/*
 * Builds a list cell from a copy of a template node and writes the player's name into the holder
 * found in it. The constructor only stores the player and the copy; init adds the label, and
 * setPlayer later reuses the cell for someone else, so init must have succeeded before it.
 */
#include "Game/Players/SendGifts/BaseFriendCell.h"

#include "Engine/Text/Label.h"
#include "Framework/UI/CUIContext.h"
#include "Framework/UI/MList/MObjectUtils.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"

using engine::Node;

namespace
{
constexpr int nameHolderTag = 12;
}

BaseFriendCell::BaseFriendCell(PlayerData* player, Node* node)
    : m_player(player), m_ground(MObjectUtils::copyCCNode(node))
{
}

BaseFriendCell::~BaseFriendCell() = default;

bool BaseFriendCell::init()
{
    Node* const holder = m_ground ? m_ground->childByTag(nameHolderTag) : nullptr;
    // A missing player, template or holder fails here, before anything is added to the cell.
    if (!m_player || !holder || !TableViewCell::init())
        return false;
    addChild(m_ground);
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getUserNameFont();
    engine::Label* const label =
        engine::Label::create("", font.fontFile, static_cast<float>(font.size), holder->getContentSize(),
                              engine::HorizontalAlignment::Left, engine::VerticalAlignment::Center);
    label->setAnchorPoint({0, 0.5f});
    label->setPosition(0, 0);
    label->setColor(font.color);
    holder->addChild(label);
    // The holder keeps the label, and the cell has a weak reference. Both the parent and this
    // member must be set before showName, which uses them.
    m_nameLabel = label;
    showName();
    return true;
}

void BaseFriendCell::showName()
{
    // The name is shortened to the holder's width, measured with the label's own font and size.
    m_nameLabel->setString(getApp()->getUIContext()->ellipsisUTF8String(
        m_player->getName().c_str(), m_nameLabel->getParent()->getContentSize().width,
        m_nameLabel->getFontName().c_str(), static_cast<int>(m_nameLabel->getFontSize())));
}

void BaseFriendCell::setPlayer(PlayerData* player)
{
    // Null keeps the present player and name.
    if (!player)
        return;
    m_player = player;
    showName();
}

PlayerData* BaseFriendCell::getPlayer() const
{
    return m_player.get();
}

Node* BaseFriendCell::getGround() const
{
    return m_ground.get();
}
