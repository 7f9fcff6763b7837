/*
 * Shows a friend with an avatar and can turn the cell grey when the friend's level is too low.
 * init() checks the layout's parts and scales the frame; showAvatar() then relies on both, so
 * init() must have succeeded before setPlayer() is called. A change of player replaces the avatar
 * but leaves the grey state alone, so that has to be set again for the new friend.
 */
#include "Game/Players/SendGifts/UnselectedFriendCell.h"

#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Text/Label.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Players/Neighbours/CNeighborController.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

using engine::Node;

namespace
{
// Tags of parts looked up directly under getGround().
enum Part : int
{
    PartBackground = 1,
    PartAvatarHolder = 10,
    PartAvatarFrame = 11,
    PartMark = 13
};
}

UnselectedFriendCell* UnselectedFriendCell::create(PlayerData* player, Node* node)
{
    auto* const cell = new UnselectedFriendCell(player, node);
    return engine::autoreleased(cell, cell->init());
}

bool UnselectedFriendCell::init()
{
    if (!BaseFriendCell::init())
        return false;
    Node* const holder = getGround()->childByTag(PartAvatarHolder);
    Node* const frame = getGround()->childByTag(PartAvatarFrame);
    // The height is a divisor below, so zero has to be ruled out. showAvatar() uses both parts
    // without testing them again.
    if (!holder || !frame || frame->getContentSize().height <= 0)
        return false;
    constexpr float share = 0.85f;
    // Makes the frame 85% as high as the holder: with a holder of 100 and a frame of 170, the
    // scale is 85 / 170 = 0.5.
    frame->setScale(share * holder->getContentSize().height / frame->getContentSize().height);
    showAvatar();
    return true;
}

void UnselectedFriendCell::showAvatar()
{
    // A cell can get another player, and without this the old avatar would stay beneath the new
    // one.
    if (m_avatar)
        m_avatar->removeFromParent();
    Node* const holder = getGround()->childByTag(PartAvatarHolder);
    const Node* const frame = getGround()->childByTag(PartAvatarFrame);
    const engine::Size size = frame->getContentSize();
    Node* const avatar = Node::create();
    // Scaling doesn't change the content size, so the scale is multiplied in to match the frame as
    // it is seen.
    avatar->setContentSize({size.width * frame->getScaleX(), size.height * frame->getScaleY()});
    avatar->setAnchorPoint({0.5f, 0.5f});
    PlayerData* const player = getPlayer();
    AvatarUtil::initNeighborAvatar(avatar, player->getCurrentAvatarFrame(), player->getCurrentAvatar(), player, false);
    avatar->setPosition(frame->getPosition().x, 0.55f * holder->getContentSize().height);
    holder->addChild(avatar);
    m_avatar = avatar;
}

void UnselectedFriendCell::setPlayer(PlayerData* player)
{
    if (!player)
        return;
    // Must come before showAvatar(), which reads the new player through getPlayer().
    BaseFriendCell::setPlayer(player);
    showAvatar();
}

void UnselectedFriendCell::setGray(bool gray)
{
    constexpr engine::Color3B grayName = {166, 166, 166};
    constexpr engine::Color3B grayBackground = {208, 208, 208};
    constexpr engine::Color3B white = {255, 255, 255};
    m_isGray = gray;
    setLetterColor(*getNameLabel(), gray ? grayName : CFontManager::shareFontManager()->getUserNameFont().color);
    if (auto* const background = dynamic_cast<engine::NineSliceSprite*>(getGround()->childByTag(PartBackground)))
        background->setColor(gray ? grayBackground : white);
    if (auto* const mark = dynamic_cast<engine::Sprite*>(getGround()->childByTag(PartMark)))
        mark->setGrayMode(gray);
}

void UnselectedFriendCell::checkStatusByCloseFriendLevel(int level)
{
    // Reaching the level is enough: if 3 is required, a friend at 2 is grey and one at 3 isn't.
    setGray(controllers()->getNeighborController()->getCloseFriendLevel(getPlayer()->getRelationExp()) < level);
}
