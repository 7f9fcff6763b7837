/*
 * Turns the sharing panel into one that shows a reward already credited by
 * gotReceiverFeedReward(). It replaces the texts, and its confirm button flies the picture to the
 * gift box and closes.
 */
#include "Game/Players/SharedNews/CFeedRewardReceiverLayer.h"

#include "Engine/Menu/Menu.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Players/SharedNews/CFeedRewardController.h"

#include <string_view>

CFeedRewardReceiverLayer* CFeedRewardReceiverLayer::create()
{
    return engine::make<CFeedRewardReceiverLayer>();
}

CFeedRewardReceiverLayer::CFeedRewardReceiverLayer()
{
    // The base constructor has put in the sender's texts; these replace them before init() draws
    // them.
    m_title = controller()->getReceiverTitleText();
    m_description = controller()->getReceiverDescriptionText();
    m_confirmText = controller()->getReceiverConfirmButtonText();
}

bool CFeedRewardReceiverLayer::init()
{
    if (!CFeedRewardLayer::init())
        return false;
    // The popup queue has one.
    getMask()->removeFromParent();
    // The removed mask must not stay referenced.
    setMask(nullptr);
    if (engine::Node* const close = getMember("CloseButton"))
        close->setVisible(false);
    // Leaves the confirm button, and the back button through the base class.
    setOutClickCloseEnabled(false);
    return true;
}

engine::MenuHandler CFeedRewardReceiverLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    // Caught before the base class, which would tie the same name to sharing.
    if (target == this && std::string_view(name) == "onMenuConfirm")
        return {this, &CFeedRewardReceiverLayer::onMenuItemOk};
    return CFeedRewardLayer::onResolveCCBCCMenuItemSelector(target, name);
}

void CFeedRewardReceiverLayer::onMenuItemOk(engine::Object*)
{
    rewardFlyToGiftBox();
}
