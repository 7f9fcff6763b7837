#include "Game/Guides/CDuckGoosePondBuyGuideLayer.h"

#include "Engine/Menu/Menu.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>
#include <utility>

namespace
{
enum Part : int
{
    Panel = 2, ///< of the root; the others are in it
    Menu = 8,
    Text = 11,
    ButtonContinue = 1, ///< of the menu
    ButtonCancel = 2
};

constexpr struct
{
    const char* layout;
    const char* question;
} ponds[] = {{"lessonDuckPool.ccbi", "duck_pond_purchase_comfirm"},
             {"lessonGoosePond.ccbi", "goose_pond_puchase_comfirm"}};
}

CDuckGoosePondBuyGuideLayer* CDuckGoosePondBuyGuideLayer::create(DuckGoosePondGuideType type)
{
    auto* const guide = new CDuckGoosePondBuyGuideLayer(type);
    return engine::autoreleased(guide, guide->init() && guide->addAnmitionNode());
}

CDuckGoosePondBuyGuideLayer::CDuckGoosePondBuyGuideLayer(DuckGoosePondGuideType type)
    : CBaseLayer("CDuckGoosePondBuyGuideLayer"), m_type(type)
{
}

CDuckGoosePondBuyGuideLayer::~CDuckGoosePondBuyGuideLayer()
{
    removeAllChildren();
    unloadTextureSheet("lesson_DuckPool");
    unloadTextureSheet("seafoodHouseLayer");
}

void CDuckGoosePondBuyGuideLayer::setDelegate(DuckGoosePondAnimationDelegate* delegate)
{
    m_delegate = delegate;
    m_keptDelegate = dynamic_cast<engine::Object*>(delegate);
}

bool CDuckGoosePondBuyGuideLayer::addAnmitionNode()
{
    MaskLayer* const mask = MaskLayer::node();
    mask->setIsCloseButtonEnabled(false);
    addChild(mask);
    if (m_type != DuckGoosePondGuideDuck && m_type != DuckGoosePondGuideGoose)
        return false;
    m_root = addPanelLayout(*this, ponds[m_type].layout, m_animations);
    if (!m_root)
        return false;

    const engine::Node* const menu = getPart(Menu);
    for (const auto& [tag, caption] : {std::pair(ButtonContinue, "CONTINUE_BUTTON_TEXT"), std::pair(ButtonCancel, "")})
        if (auto* const button = menu ? dynamic_cast<engine::MenuItem*>(menu->childByTag(tag)) : nullptr)
        {
            button->setTarget({this, &CDuckGoosePondBuyGuideLayer::menuCallback});
            if (*caption)
                addCaption(button, Zentik::localized(caption), CFontManager::shareFontManager()->getButtonFont(13));
        }

    CFontManager::fontConfig font = CFontManager::shareFontManager()->getTabTitleFont(13);
    font.color = {155, 75, 15};
    addCaption(getPart(Text), Zentik::localized(ponds[m_type].question), font);
    return true;
}

engine::Node* CDuckGoosePondBuyGuideLayer::getPart(int tag) const
{
    return findNode(m_root, {Panel, tag});
}

void CDuckGoosePondBuyGuideLayer::runAnimations()
{
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed("open");
}

void CDuckGoosePondBuyGuideLayer::onEnter()
{
    CBaseLayer::onEnter();
    m_animations->setDelegate(this);
    runAnimations();
}

void CDuckGoosePondBuyGuideLayer::onExit()
{
    m_animations->setDelegate(nullptr);
    CBaseLayer::onExit();
}

// Leaving

void CDuckGoosePondBuyGuideLayer::menuCallback(engine::Object* sender)
{
    const auto* const button = dynamic_cast<engine::Node*>(sender);
    if (button && !willBeClosed())
        finish(button->getTag() == ButtonCancel);
}

bool CDuckGoosePondBuyGuideLayer::respondToBackBtn()
{
    if (!willBeClosed())
        finish(true);
    m_isCancelled = true;
    return true;
}

void CDuckGoosePondBuyGuideLayer::finish(bool isCancelled)
{
    m_isCancelled = isCancelled;
    setWillClosed();
    m_animations->runAnimationsForSequenceNamed("close");
}

void CDuckGoosePondBuyGuideLayer::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name;
    if (sequence == "open" || sequence == "start")
        m_animations->runAnimationsForSequenceNamed("start");
    if (sequence != "close")
        return;
    const engine::Ref<engine::Object> self(this);
    if (!m_isCancelled && m_delegate)
        m_delegate->completedDuckGooseAnimation();
    removeFromParent();
}
