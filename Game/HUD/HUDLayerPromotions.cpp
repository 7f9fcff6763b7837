#include "Game/HUD/HUDLayer.h"

#include "Engine/Action/Flow.h"
#include "Engine/Action/Motion.h"
#include "Engine/Files/Files.h"
#include "Engine/Menu/MenuItemImage.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Engine/Render/Sprite.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Fx/FX.h"
#include "Game/HUD/HUDTag.h"
#include "Game/Task/Mission/CTLMissionController.h"
#include "Game/Task/Story/StoryData.h"

namespace
{
constexpr int newItemsTag = 23; ///< of the badge on the shop's button
}

void HUDLayer::setPromotionBtn(int)
{
    NOT_BUILT_YET;
}

void HUDLayer::updatePromotionBtn(int, int)
{
    NOT_BUILT_YET;
}

void HUDLayer::setSpecialPromotionBtn()
{
    NOT_BUILT_YET;
}

void HUDLayer::createSpecialPromotionBtn()
{
    NOT_BUILT_YET;
}

void HUDLayer::cleanSpecialPromotionBtn()
{
    NOT_BUILT_YET;
}

engine::Node* HUDLayer::getSpecialPromotionBtn()
{
    NOT_BUILT_YET;
    return nullptr;
}

void HUDLayer::setInvaildPromtionBtn()
{
    NOT_BUILT_YET;
}

void HUDLayer::setSpecialPromotionIcon()
{
    NOT_BUILT_YET;
}

void HUDLayer::setNovicePromotionRateLabel()
{
    NOT_BUILT_YET;
}

void HUDLayer::updateNoviceDiscountLabel(const std::string&)
{
    NOT_BUILT_YET;
}

void HUDLayer::updatePackageDiscountLabel(const std::string&)
{
    NOT_BUILT_YET;
}

void HUDLayer::closeNovicePromotionLayer()
{
    NOT_BUILT_YET;
}

void HUDLayer::closeRCPromotionLayer(bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::updateRCPromotionLabel()
{
    NOT_BUILT_YET;
}

void HUDLayer::runAnimation()
{
    NOT_BUILT_YET;
}

void HUDLayer::startShakeAnimation(engine::Sprite*)
{
    NOT_BUILT_YET;
}

bool HUDLayer::setCollectStoryMenu()
{
    constexpr const char* picture = "/images/task_special/limit_icon_hd.png";
    CTLMissionController* const missions = controllers()->getTLMissionController();
    std::vector<StoryData> stories;
    missions->getContext()->limiteCollectStorysShowing(stories);
    if (!specialBtn2 || collectStoryIcon || (stories.empty() && !missions->getContext()->shouldShowEntry()))
        return false;
    missions->startCountCollectStory();
    for (const std::string& folder : {QMUtils::getResourcePath(), QMUtils::getAppropriateResourcePath()})
    {
        const std::string path = folder + picture;
        if (!engine::Files::exists(path))
            continue;
        engine::MenuItemImage* const icon =
            engine::MenuItemImage::create(path, path, "", {this, &HUDLayer::menuCallback});
        const bool isAlone = !specialBtn2->isVisible() && !specialBtn3->isVisible() && !getSpecialPromotionBtn();
        const float below = isAlone ? 0 : 1.2f * specialBtn2->getContentSize().height;
        icon->setPosition(specialBtn2->getPosition() - engine::Point(0, below));
        specialBtn2->getParent()->addChild(icon, 0, HUDTag::collectStory);
        setup(icon, path.c_str(), true, 0, 0);
        collectStoryIcon = icon;
        return true;
    }
    return false;
}

void HUDLayer::removeCollectStoryMenu()
{
    engine::Node* const icon = collectStoryIcon;
    if (!icon)
        return;
    unsetup(static_cast<engine::MenuItemSprite*>(icon));
    icon->removeFromParent();
    collectStoryIcon = nullptr;
}

engine::Node* HUDLayer::getCollectStoryBtn()
{
    return specialBtn2 ? specialBtn2->getParent()->childByTag(HUDTag::collectStory) : nullptr;
}

engine::Point HUDLayer::getCollectStoryIconPos()
{
    NOT_BUILT_YET;
    return {};
}

void HUDLayer::highlightCollectStoryIcon()
{
    if (!collectStoryIcon)
        return;
    collectStoryIcon->stopAllActions();
    collectStoryIcon->setScale(1);
    collectStoryIcon->runAction(engine::Sequence::create(
        {engine::ScaleTo::create(0.2f, 0.9f), engine::ScaleTo::create(0.4f, 1.1f), engine::ScaleTo::create(0.2f, 1)}));
}

void HUDLayer::checkShopGuide()
{
    NOT_BUILT_YET;
}

void HUDLayer::onFreshInMysteryShop(const std::string&, bool)
{
    NOT_BUILT_YET;
}

void HUDLayer::initShopRedPoint()
{
    NOT_BUILT_YET;
}

void HUDLayer::addUnlockItemsTip(int count)
{
    constexpr int zOrder = 103;
    if (!shopBtn)
        return;
    if (auto* const badge = dynamic_cast<engine::Sprite*>(shopBtn->childByTag(newItemsTag));
        badge && FX::setMsgNumTip(badge, count))
        return;
    removeUnlockItemsTip();
    if (engine::Sprite* const badge = FX::createMsgNumTip(count))
    {
        const engine::Size& size = shopBtn->getContentSize();
        badge->setPosition(0.88f * size.width, 0.88f * size.height);
        shopBtn->addChild(badge, zOrder, newItemsTag);
    }
}

void HUDLayer::removeUnlockItemsTip()
{
    if (shopBtn)
        shopBtn->removeChildByTag(newItemsTag);
}

void HUDLayer::onVipLevelUp(int, int)
{
    NOT_BUILT_YET;
}
