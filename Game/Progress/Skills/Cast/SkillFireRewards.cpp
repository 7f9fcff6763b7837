/*
 * Pays out a zapped tree and shows what a shot would bring. While the player aims, a panel lists
 * coins, goods and a possible rare seed, with a warning button when the seeds don't all fit.
 * fireAt hands over the whole reward at once, and the flights that runProduceCollects starts later
 * just show it. These steps read the tree through m_target, so it has to last until they are done.
 * The tree then dissolves and leaves the map through removeTargetFromMap, with m_shot marking how
 * far the shot has come.
 */
#include "Engine/Action/CallFunction.h"
#include "Engine/Action/Fade.h"
#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Input/Touch.h"
#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Render/NineSliceSprite.h"
#include "Engine/Render/Sprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Fishing/Scene/FishingSeaEffectLayer.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Plants/Tree.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Progress/Skills/Cast/SkillControllerBase.h"
#include "Game/Progress/Skills/Cast/SkillFire.h"
#include "Game/Progress/Skills/Cast/SkillReport.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"
#include "Game/UI/Fx/FX.h"
#include "Game/UI/Panel/ContainsTouch.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"
#include "Game/UI/Widget/Pieces.h"

#include <algorithm>

using engine::CallFunction;
using engine::Delay;
using engine::Node;
using engine::Point;
using engine::Sequence;
using engine::Size;
using engine::Sprite;
using Zentik::localized;

namespace
{
constexpr int rewardPanelTag = 653;
constexpr int warningMenuTag = 654;
constexpr float iconSize = 30;
// Shared by the waves, the fading and the rise, so the tree leaves the map just as they end.
constexpr float dissolving = 3;

StoreData* findItem(int itemId)
{
    return GlobalData::instance()->getStoreData(itemId);
}

engine::Label* makeLabel(const std::string& text)
{
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(false);
    engine::Label* const label = engine::Label::create(text, font.fontFile, static_cast<float>(font.size));
    label->setColor(font.color);
    return label;
}

Node* makeItemIcon(int itemId)
{
    IconNode* const icon = IconNode::create({adjusted(iconSize), adjusted(iconSize)});
    icon->setIcon(IconType_Item, itemId);
    icon->setAnchorPoint({0.5f, 0.5f});
    return icon;
}
}

// The shot

void SkillFire::fireAt(AreaBase& tree)
{
    // From here on lifting the finger no longer stops the laser, and leaving the farm takes the
    // tree off the map.
    m_shot = Shot::Fired;
    unmarkTarget();
    tree.setLaserEffect(true, false);
    tree.setToBeRemoved(true);
    postCastAt(m_skillId, tree);

    int passiveSkill = 0;
    // Comes before saveCast, which records the passive skill found here.
    harvestRareSeeds(tree.getId(), passiveSkill);
    const std::string oid = std::to_string(tree.getObjectId());
    if (passiveSkill != 0)
        saveCast(m_skillId,
                 {{"oid", oid}, {"has_rare_seed", "1"}, {"rare_seed_skill_id", std::to_string(passiveSkill)}});
    else
        saveCast(m_skillId, {{"oid", oid}});
    m_controller->setStatus(SkillStatusCast);
    giveGoods(getGoodsId(), getGoodsCount(), tree);
    GlobalData::instance()->addGold(getCoins());
    emitCast(m_skillId);
}

void SkillFire::harvestRareSeeds(int treeId, int& passiveSkill)
{
    SkillManager::sharedInstance()->tryHarvestRareSeed(treeId, m_seedId, m_seedCount, passiveSkill);
    if (m_seedId < 1 || m_seedCount < 1)
        return;
    // The drop is cut to the room left: 5 seeds with room for 3 become 3. With no room the count
    // is 0, so nothing is added and runProduceCollects starts no seed flights.
    m_seedCount = std::min(m_seedCount, getRareSeedsCapacity(m_seedId));
    if (m_seedCount > 0)
        addRareSeeds(m_seedId, m_seedCount);
}

int SkillFire::getGoodsId() const
{
    return numberOf(m_target->m_areaData->get_all_products()->first());
}

int SkillFire::getGoodsCount() const
{
    // The skill's number comes on top of one: 2 gives 3 goods, and 0 still gives 1.
    return m_controller->getOutputData().getNum() + 1;
}

int SkillFire::getCoins() const
{
    const StoreData* const tree = findItem(m_target->getId());
    const double percent = m_controller->getOutputData().getExtraCoinRate();
    // The cast drops fractions: a price of 250 at 15 percent is 37.5, so 37 coins. A tree unknown
    // to the store gives 0.
    return tree ? static_cast<int>(tree->getPrice() * percent / 100) : 0;
}

// What the player sees of it

void SkillFire::runProduceCollects()
{
    constexpr float pause = 0.5f;
    addBarnIcon();
    m_pendingFlights = getGoodsCount();
    m_productId = getGoodsId();

    engine::Array* const steps = engine::Array::create();
    // The pause goes between flights, not after the last: 3 goods fly at 0, 0.5 and 1 second, and
    // the tree begins to dissolve right after the third. doCollect still needs the tree, so its
    // removal closes the sequence.
    for (int i = 0; i < m_pendingFlights; ++i)
    {
        if (i > 0)
            steps->addObject(Delay::create(pause));
        steps->addObject(CallFunction::create({this, &SkillFire::doCollect}));
    }
    steps->addObject(CallFunction::create({this, &SkillFire::removeTreeAnim}));
    runAction(Sequence::create(steps));
    runCoinAnim(getCoins());

    if (m_seedId < 1 || m_seedCount < 1)
        return;
    engine::Array* const seeds = engine::Array::create();
    // The steps are laid out for the full count beforehand, since runSeedCollectAnim lowers
    // m_seedCount as it goes. This sequence runs beside the one for the goods.
    for (int i = 0; i < m_seedCount; ++i)
    {
        seeds->addObject(CallFunction::create({this, &SkillFire::runSeedCollectAnim}));
        seeds->addObject(Delay::create(pause));
    }
    runAction(Sequence::create(seeds));
}

void SkillFire::doCollect()
{
    showProduct(
        GameUtil::getProductIconForAnim(m_target->getId(), m_productId, m_target->m_areaData->getType().c_str()),
        m_productId, m_target->convertToWorldSpace({}));
}

void SkillFire::runCoinAnim(int coins)
{
    if (coins > 0)
        QMAnimation::flyRewards("+" + std::to_string(coins) + " Coins", m_target->convertToWorldSpace({}),
                                GameScene::sharedInstance(), BIGGER_ZORDER);
}

void SkillFire::runSeedCollectAnim()
{
    constexpr float delay = 2;
    // Many seeds can take longer than the dissolve, so a call that finds no target or no seeds
    // left does nothing.
    if (!m_target || m_seedCount < 1 || m_seedId < 1)
        return;
    RareSeedsController::getInstance()->runCollectAnim(m_target->convertToWorldSpace({}), m_seedId, 1, false, delay);
    if (--m_seedCount < 1)
        m_seedId = -1;
}

void SkillFire::removeTreeAnim()
{
    constexpr float rise = 10;
    auto* const tree = dynamic_cast<Tree*>(m_target.get());
    if (!tree)
        return;
    Sprite* const picture = tree->m_baseSprite;
    FishingSeaEffectLayer* const waves =
        picture ? FishingSeaEffectLayer::create(picture->getDisplayFrame(), 0.25f, 0.05f, -0.05f) : nullptr;
    // The waves stand in for the picture, so they copy its place, anchor and scale, and the
    // picture itself turns invisible. Without a picture the tree still fades, rises and goes.
    if (waves)
    {
        waves->setPosition(picture->getPosition());
        waves->setAnchorPoint(picture->getAnchorPoint());
        waves->setScaleX(picture->getScaleX());
        waves->setScaleY(picture->getScaleY());
        picture->getParent()->addChild(waves);
        waves->runAnimation(dissolving, 0, 0.25f);
        picture->setOpacity(0);
    }
    if (Sprite* const shadow = tree->getShadowSprite())
        shadow->runAction(engine::FadeOut::create(0.5f));
    FX::setRecursiveShaderOpacity(tree, dissolving, 0);
    tree->runAction(Sequence::create({engine::MoveBy::create(dissolving, {0, adjusted(rise)}),
                                      CallFunction::create({this, &SkillFire::removeTargetFromMap})}));
}

void SkillFire::removeTargetFromMap()
{
    GameMap* const map = mapOnScreen();
    // Both the end of the dissolve and onExit come here; moving on to Over makes the later call do
    // nothing. Before a shot the tree stays.
    if (m_shot != Shot::Fired)
        return;
    m_shot = Shot::Over;
    stopEffect(SkillEffectTagLaser);
    if (map)
        map->removeObject(m_target);
}

// The panel that says what a shot brings

void SkillFire::removeRewardDetailPanel()
{
    removeChildByTag(rewardPanelTag);
    // The name hangs on the HUD and not on the panel, so it has to be removed by itself.
    if (m_treeName)
        m_treeName->removeFromParent();
}

void SkillFire::showRewardDetailPanel()
{
    constexpr int panelZ = 200;
    constexpr uint8_t opacity = 120;
    // The old panel goes first, so two can't pile up, and it goes even when there is no new one to
    // show.
    removeRewardDetailPanel();
    const StoreData* const tree = m_target ? findItem(m_target->getId()) : nullptr;
    if (!tree)
        return;
    int seedCount = 0;
    int unused = 0;
    m_promisedSeed = 0;
    // Just a forecast: it fills locals and m_promisedSeed, while m_seedId and m_seedCount are left
    // to the real harvest. The id is kept for the alert behind the warning button.
    SkillManager::sharedInstance()->getPossibleRareSeedID(tree->getId(), m_promisedSeed, seedCount, unused);
    const bool hasSeed = m_promisedSeed > 0 && seedCount > 0;

    const Size window = engine::Director::instance()->getWindowSize();
    const Size size(adjusted(hasSeed ? 240 : 160), adjusted(60));
    auto* const panel = makeNineSlice("panelui_taptips.png");
    panel->setPreferredSize(size);
    panel->setOpacity(opacity);
    panel->setAnchorPoint({0.5f, 1});
    // The aimed tree is in the middle of the screen, so the panel's top edge hangs 80 below that,
    // with the arrow on it.
    panel->setPosition(window.width / 2, window.height / 2 - adjusted(80));
    addChild(panel, panelZ, rewardPanelTag);
    auto* const paper = makeNineSlice("panelui_taptips.png"); // the farm would show through the letters
    paper->setPreferredSize(size);
    paper->setPosition(size.width / 2, size.height / 2);
    panel->addChild(paper, -1);
    Sprite* const arrow = makeSprite("panelui_tips1.png");
    arrow->setOpacity(opacity);
    arrow->setAnchorPoint({0.5f, 0.014f});
    arrow->setPosition(size.width / 2, size.height);
    panel->addChild(arrow);

    // Positions are shares of the panel's width: three rewards sit at 0.1, 0.45 and 0.8 of 240,
    // two at 0.2 and 0.7 of 160.
    const float left = hasSeed ? 0.1f : 0.2f;
    Sprite* const coins = makeSprite("icon_coins.png");
    coins->setScale(adjusted(iconSize) / std::max(coins->getContentSize().width, coins->getContentSize().height));
    addReward(panel, coins, left, getCoins(), false);
    addReward(panel, makeItemIcon(getGoodsId()), hasSeed ? 0.45f : 0.7f, getGoodsCount(), false);
    if (hasSeed)
    {
        Node* const icon = makeItemIcon(m_promisedSeed);
        m_seedRoom = getRareSeedsCapacity(m_promisedSeed);
        // With 5 seeds promised and room for 3, the panel shows a red x3 and the warning button.
        const bool isFull = m_seedRoom < seedCount;
        addReward(panel, icon, 0.8f, std::min(m_seedRoom, seedCount), isFull);
        if (isFull)
            addWarning(panel, *icon);
    }

    engine::Label* const name = makeLabel(tree->getName());
    setLetterColor(*name, {255, 255, 255});
    if (Node* const hud = GameScene::sharedInstance()->getHUDLayer())
    {
        // Worked out from the panel's place, so the panel has to be in the scene already. Its
        // bottom edge is 80 + 60 = 140 under the middle and 3.66 * 60 is about 220, which puts the
        // name some 80 above the middle.
        name->setPosition(hud->convertToNodeSpace(panel->convertToWorldSpace({size.width / 2, 3.66f * size.height})));
        hud->addChild(name);
        addStrip(*name);
        m_treeName = name;
    }
    engine::Label* const title = makeLabel(localized("zipper_reward"));
    title->setAnchorPoint({0, 1});
    title->setPosition(left * size.width - adjusted(iconSize) / 2, 0.96f * size.height);
    panel->addChild(title);
}

void SkillFire::addReward(Node* panel, Node* icon, float x, int count, bool isRed)
{
    const Size size = panel->getContentSize();
    icon->setPosition(x * size.width, 0.45f * size.height);
    panel->addChild(icon);
    engine::Label* const label = makeLabel("x" + std::to_string(count));
    if (isRed)
        label->setColor({255, 0, 0});
    label->setAnchorPoint({0, 0.5f});
    // Half an icon from its middle is the icon's right edge, where the count begins.
    label->setPosition(icon->getPositionX() + adjusted(iconSize) / 2, icon->getPositionY());
    panel->addChild(label);
}

void SkillFire::addWarning(Node* panel, const Node& icon)
{
    constexpr float beside = 0.3f;
    Sprite* const picture = makeSprite("store_button2.png");
    auto* const button = engine::MenuItemImage::create(picture->getDisplayFrame(), picture->getDisplayFrame(), nullptr,
                                                       {this, &SkillFire::showNotEnoughRareSeedAlert});
    button->setPosition(icon.getPositionX() - beside * adjusted(iconSize),
                        icon.getPositionY() + beside * adjusted(iconSize));
    engine::Menu* const menu = engine::Menu::create();
    menu->addChild(button);
    menu->setPosition(0, 0);
    panel->addChild(menu, 0, warningMenuTag);
    GameUtil::menuButtonJumpAction(button);
}

bool SkillFire::isOnWarning(engine::Touch* touch) const
{
    // ccTouchBegan asks this so that a touch on the button is left to the menu and starts no shot.
    // The button is the menu's single child, hence the first.
    const Node* const panel = childByTag(rewardPanelTag);
    const Node* const menu = panel ? panel->childByTag(warningMenuTag) : nullptr;
    return menu && containsTouchLocation(touch, static_cast<Node*>(menu->getChildren()->first()));
}

void SkillFire::showNotEnoughRareSeedAlert(engine::Object*)
{
    const StoreData* const seed = findItem(m_promisedSeed);
    if (!seed)
        return;
    // With some room left the text gives the number that still fits; with none it names just the
    // seed.
    const char* const message =
        m_seedRoom > 0
            ? Zentik::getFilledText("rare_seed_over_limit_tree", {seed->getName(), std::to_string(m_seedRoom)})
            : getApp()->getLocalizationManager()->getStringWithString("rare_seed_over_limit_tree2",
                                                                      seed->getName().c_str());
    GameScene::sharedInstance()->addChild(QMAlertWindow::create(message, nullptr, localized("OK"), localized("cancel")),
                                          BIGGER_ZORDER);
}
