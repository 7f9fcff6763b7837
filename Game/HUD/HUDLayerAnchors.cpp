/*
 * Works out where the HUD's counters and buttons stand on the screen, plays the sounds and
 * swelling that greet what arrives there, and answers touches on the avatar. The counter positions
 * go through findAnchor, which converts a node's position to world space once and keeps it in a
 * member of the layer. Nodes are found by tag through child, which passes a null on, so a chain of
 * lookups may start from a missing node. Showing or hiding the HUD also switches the ad banner and
 * releases a postponed level.
 */
#include "Game/HUD/HUDLayer.h"

#include "Framework/Audio/CAudioService.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/HUD/HUDCommon.h"
#include "Game/HUD/HUDCounter.h"
#include "Game/HUD/HUDTag.h"
#include "Game/HUD/InfoBar/CInfoBarGroup.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/ContainsTouch.h"

#include <utility>

using engine::Node;
using engine::Point;

namespace
{
/// Works an anchor out once. Without the node it stays what it is.
Point findAnchor(Point& anchor, const Node* parent, const Node* node)
{
    // Zero or less in either coordinate counts as not known yet, so a node on the left or bottom
    // edge is worked out again on each call. A known anchor doesn't follow a node that moves
    // later.
    const bool isKnown = anchor.x > 0 && anchor.y > 0;
    if (!isKnown && parent && node)
        anchor = parent->convertToWorldSpace(node->getPosition());
    return anchor;
}

Node* child(const Node* parent, int tag)
{
    return parent ? parent->childByTag(tag) : nullptr;
}

void play(const std::string& sound)
{
    getApp()->getAudioService()->playEffect(sound.c_str());
}

/// A button's icon swells for a moment.
void swell(Node* button)
{
    constexpr float seconds = 0.2f;
    constexpr float size = 1.25f;
    if (Node* const icon = child(button, HUDTag::buttonIcon))
        icon->runAction(
            engine::Sequence::create({engine::ScaleTo::create(seconds, size), engine::ScaleTo::create(seconds, 1)}));
}
}

Point HUDLayer::getExpPosition()
{
    return findAnchor(expAnchor, statusPanel, child(statusPanel, HUDTag::expBar));
}

Point HUDLayer::getCharmPosition()
{
    return findAnchor(charmAnchor, statusPanel, child(statusPanel, HUDTag::landscapeBar));
}

Point HUDLayer::getCoinPosition()
{
    return findAnchor(coinAnchor, statusPanel, child(statusPanel, HUDTag::coinBar));
}

Point HUDLayer::getOPPosition()
{
    return findAnchor(opAnchor, statusPanel, child(statusPanel, HUDTag::opBar));
}

Point HUDLayer::getRCImagePosition()
{
    return findAnchor(rcImageAnchor, statusPanel, child(statusPanel, HUDTag::currencyGroup));
}

Point HUDLayer::getOPImagePosition()
{
    const Node* const root = childByTag(HUDTag::root);
    return findAnchor(opImageAnchor, root, child(root, HUDTag::opImageAnchor));
}

Point HUDLayer::getGiftBoxPosition()
{
    return findAnchor(giftBoxAnchor, child(childByTag(HUDTag::root), HUDTag::mainMenu), giftBoxBtn);
}

Point HUDLayer::getBarnPosition(bool raised)
{
    // Must be taken before findAnchor fills the anchor in, since afterwards a first call can't be
    // told from a later one.
    const bool isNew = barnAnchor.x <= 0 || barnAnchor.y <= 0;
    findAnchor(barnAnchor, child(childByTag(HUDTag::root), HUDTag::mainMenu), barnBtn);
    // At a neighbor's the anchor is lifted by the button's height. The lift goes into the stored
    // anchor, so repeating it on later calls would push the anchor higher each time.
    if (isNew && barnBtn && GlobalData::instance()->isNeighbor())
        barnAnchor.y += barnBtn->getContentSize().height;
    constexpr float above = 65;
    return raised ? barnAnchor + Point(0, getApp()->getGraphicsContext()->adjustedScale(above)) : barnAnchor;
}

Point HUDLayer::getBackHomeBtnPosition()
{
    const Node* const menu = childByTag(HUDTag::backHomeMenu);
    const Node* const button = child(menu, HUDTag::backHomeItem);
    const bool isKnown = backHomeBtnAnchor.x > 0 && backHomeBtnAnchor.y > 0;
    if (!isKnown && button)
    {
        // Half the size is added after the conversion, in world units: a world position of 100, 40
        // and a button of 80 by 60 give 140, 70.
        const engine::Size size = button->getContentSize();
        backHomeBtnAnchor = menu->convertToWorldSpace(button->getPosition()) + Point(size.width / 2, size.height / 2);
    }
    return backHomeBtnAnchor;
}

Point HUDLayer::getRareSeedsBarnPosition()
{
    return getRareSeedsBarnSprite()->getPosition();
}

Point HUDLayer::getSpecialBarnPosition()
{
    const Node* const sprite = getSpecialBarnSprite();
    return sprite ? sprite->getPosition() : getBarnPosition(false);
}

engine::Sprite* HUDLayer::getGiftBoxIcon()
{
    return giftBoxBtn ? dynamic_cast<engine::Sprite*>(giftBoxBtn->getNormalImage()) : nullptr;
}

/// Only a place to fly to: it never shows.
engine::Sprite* HUDLayer::getRareSeedsBarnSprite()
{
    // The tag keeps this to one sprite per layer. Later calls return it at the place it got when
    // it was created.
    if (auto* const known = dynamic_cast<engine::Sprite*>(childByTag(HUDTag::rareSeedsBarn)))
        return known;
    engine::Sprite* const sprite = getApp()->getTextureManager()->spriteWithFrameNameSafe("panelui_rareseedbarn.png");
    const Node* const space = expBankBtn ? expBankBtn->getParent() : this;
    // The icon's position is read in the space of expBankBtn's parent, or of this layer without
    // that button. It passes through world space because the sprite becomes a child of this layer.
    sprite->setPosition(convertToNodeSpace(space->convertToWorldSpace(getCalendarIconPosition())));
    sprite->setVisible(false);
    addChild(sprite, BIG_ZORDER, HUDTag::rareSeedsBarn);
    return sprite;
}

// What arrives

void HUDLayer::barnHighlight()
{
    constexpr int sounds = 8;
    // Eight lies outside the range 0 to 7, so the first draw can't match it and no sound is ruled
    // out.
    static int lastSound = sounds;
    if (!barnBtn)
        return;
    if (barnSoundCount > 0)
    {
        int sound = lastSound;
        // Draws until the sound differs from the last one. After sound 3, a draw of 11 gives 3
        // again and is dropped; a 12 gives 4 and plays barn05.mp3.
        while (sound == lastSound)
            sound = engine::Random::next() % sounds;
        lastSound = sound;
        play("barn0" + std::to_string(sound + 1) + ".mp3");
        --barnSoundCount;
    }
    else
        play("itemFlyToBarn.mp3");
    if (barnAnimation)
        barnAnimation->runAnimationsForSequenceNamed("2");
}

void HUDLayer::giftBoxHighLight()
{
    swell(giftBoxBtn);
}

void HUDLayer::backHomeBtnHighLight()
{
    swell(child(childByTag(HUDTag::backHomeMenu), HUDTag::backHomeItem));
}

void HUDLayer::playEffectSound(Node*, HUDCounter counter)
{
    switch (counter)
    {
    case HUDCounterExperience:
    case HUDCounterCharm:
        return play("add_xp.mp3");
    case HUDCounterCoins:
        return play("coin_add.mp3");
    case HUDCounterOP:
        return play("itemAddedtoHUD_Bell.mp3");
    case HUDCounterGoods:
        return play("itemAddedtoHUD_Fly.mp3");
    default:
        return;
    }
}

// Buttons

engine::MenuItem* HUDLayer::getBtnOnHud(int tag)
{
    return dynamic_cast<engine::MenuItem*>(child(child(childByTag(HUDTag::root), HUDTag::mainMenu), tag));
}

Point HUDLayer::getBtnPosition(int tag)
{
    const Node* const menu = child(childByTag(HUDTag::root), HUDTag::mainMenu);
    const Node* const button = child(menu, tag);
    if (!button)
        return {};
    // These two tags use a stored position instead of the button's current one, but the button
    // must still exist, or the origin is returned.
    return menu->convertToWorldSpace(tag == HUDTag::menu    ? menuBtnPos
                                     : tag == HUDTag::tools ? toolsBtnPos
                                                            : button->getPosition());
}

Node* HUDLayer::getChatBtn()
{
    return chatBtn;
}

bool HUDLayer::ccTouchBegan(engine::Touch* touch, engine::Event*)
{
    return !GlobalData::instance()->isNeighbor() && !hud::isFishing() &&
           (containsTouchLocation(touch, avatarIcon) || isOnBatchPanel(touch));
}

void HUDLayer::ccTouchEnded(engine::Touch* touch, engine::Event*)
{
    GameScene* const farm = GameScene::sharedInstance();
    if (farm->getGameMapLayer() && containsTouchLocation(touch, avatarIcon) && !farm->getIsSceneInteractionState())
        showFarmStatus();
}

void HUDLayer::update(float dt)
{
    // A dt of zero would divide by zero. The added half rounds to the nearest whole number: 0.03
    // gives 33.8, cut to 33.
    if (fpsLabel && fpsLabel->isVisible() && dt > 0)
        fpsLabel->setString(std::to_string(static_cast<int>(1 / dt + 0.5f)));
}

void HUDLayer::refresh()
{
    Layer::refresh();
    if (!MaskLayer::hideBehind(*this))
        return;
    // Hidden ones aren't drawn, but a counter that changes comes to the front of the panel.
    for (CInfoBarGroup* const group : {infoBarGroup.get(), currencyGroup.get()})
        if (group)
            group->refresh();
}

void HUDLayer::setVisible(bool visible)
{
    constexpr int hudShown = 10;
    Layer::setVisible(visible);
    if (!visible)
        return QMUtils::hideAdBanner();
    // A level in levelAtSea waits until the HUD is shown and the fishing is over. The exchange
    // clears it while handing it on, so its buttons are updated once; zero means nothing is
    // waiting.
    if (levelAtSea && !hud::isFishing())
    {
        updateButtonsForLevel(std::exchange(levelAtSea, 0));
        GameScene::sharedInstance()->showUnlockSFGuideLayerIfNeed();
    }
    SkillManager::sharedInstance()->publishSkillControlEvent(hudShown, 0, 0);
    QMUtils::showAdBanner();
}
