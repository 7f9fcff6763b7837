/*
 * Shows a lesson from a layout over a mask, with a title, a line for each of three pictures and an
 * OK button. init loads the layout and makes the panel the delegate of its animations. From then
 * on completedAnimationSequenceNamed drives it: the lesson repeats until OK starts the closing
 * sequence, and the end of that removes the panel and dismisses the task guide.
 */
#include "Game/Guides/ShowMe/CPlantDemoPanel.h"

#include "Engine/Action/Fade.h"
#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Scene/Director.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Framework/UI/MaskLayer.h"
#include "Game/Guides/ShowMe/CTaskGuideLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/FindNode.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/CFontManager.h"
#include "Game/UI/Text/Captions.h"

#include <string_view>

using engine::Node;
using Zentik::localized;

CPlantDemoPanel* CPlantDemoPanel::create()
{
    return engine::make<CPlantDemoPanel>();
}

CPlantDemoPanel::CPlantDemoPanel() = default;

CPlantDemoPanel::~CPlantDemoPanel()
{
    // The manager is shared and can outlive the panel, so it must not keep a delegate that is
    // gone.
    if (m_pAnimationManager)
        m_pAnimationManager->setDelegate(nullptr);
}

bool CPlantDemoPanel::init()
{
    if (!CPanel::init())
        return false;
    engine::AnimationManager* animations = nullptr;
    Node* const root =
        getApp()->getLayoutManager()->loadCCBILayout("lessonNewHand_clover.ccbi", this, &animations, true);
    // Fails before a member is set, so a panel that has its mask also has its animations;
    // onOKButtonPress relies on that.
    if (!root || !animations)
        return false;
    m_pRootNode = root;
    m_pAnimationManager = animations;
    animations->setDelegate(this);
    initLabelStrings();

    MaskLayer* const mask = MaskLayer::create();
    // Closing is left to the OK button, which plays the closing sequence first.
    mask->setIsCloseButtonEnabled(false);
    m_pMaskLayer = mask;
    addChild(mask);
    const engine::Size& window = engine::Director::instance()->getWindowSize();
    root->setPosition(window.width / 2, window.height / 2);
    // Added after the mask, so that the lesson is drawn above it.
    addChild(root);
    showOkButton();
    return true;
}

void CPlantDemoPanel::showOkButton()
{
    constexpr float fadeSeconds = 0.3f;
    constexpr int fontSize = 13;
    Node* const button = findNode(m_pRootNode.get(), {1, 16, 161});
    // A layout without this node gives a panel without the button, not a failure of init.
    if (!button)
        return;
    button->setVisible(true);
    button->runAction(engine::FadeIn::create(fadeSeconds));
    if (auto* const item = dynamic_cast<engine::MenuItemSprite*>(button))
    {
        const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(fontSize);
        menuItemAddFontAndSelected("OK", font.fontFile, font.size, item, true, true);
    }
}

/// One line below each picture, and the title.
void CPlantDemoPanel::initLabelStrings()
{
    if (!m_pRootNode)
        return;
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getBodyTextFont(true);
    const char* const descriptions[] = {"guide_fertilize_demo_description1", "guide_fertilize_demo_description2",
                                        "guide_fertilize_demo_description3"};
    int tag = 2;
    // The lines go to the tags 2, 3 and 4. The tag advances even when a label is missing, so the
    // third line still lands on tag 4.
    for (const char* const key : descriptions)
        if (auto* const label = dynamic_cast<engine::Label*>(m_pRootNode->childByTag(tag++)))
        {
            label->setFontName(font.fontFile);
            label->setFontSize(static_cast<float>(font.size));
            label->setColor({255, 255, 255});
            label->setString(localized(key));
        }
    if (Node* const area = findNode(m_pRootNode.get(), {1, 13}))
    {
        const CFontManager::fontConfig title = CFontManager::shareFontManager()->getDialogTitleFont();
        const engine::Size& size = area->getContentSize();
        addCaption(area, localized("guide_fertilize_demo_title"), title, {size.width / 2, size.height / 2}, size);
    }
}

void CPlantDemoPanel::onOKButtonPress(engine::Object*)
{
    if (!m_pMaskLayer)
        return;
    // This only starts the closing. The nodes stay until the sequence has run and
    // completedAnimationSequenceNamed hears of its end.
    m_pAnimationManager->runAnimationsForSequenceNamed("close");
    m_pMaskLayer->willClose();
}

engine::MenuHandler CPlantDemoPanel::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    // The layout's name ends in "Pressed" and the method's doesn't, so a rename of the method must
    // leave this string alone. Another name or target gets an empty handler.
    if (target != this || std::string_view(name) != "onOKButtonPressed")
        return {};
    return {this, &CPlantDemoPanel::onOKButtonPress};
}

engine::ControlHandler CPlantDemoPanel::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    return {};
}

bool CPlantDemoPanel::onAssignCCBMemberVariable(engine::Object*, const char*, Node*)
{
    // Takes no nodes by name, since the panel finds its nodes through numbers in init.
    return false;
}

void CPlantDemoPanel::completedAnimationSequenceNamed(const char* name)
{
    const std::string_view sequence = name;
    // The opening leads into "start", and "start" begins again each time it ends, which makes the
    // lesson loop.
    if (sequence == "open" || sequence == "start")
        m_pAnimationManager->runAnimationsForSequenceNamed("start");
    if (sequence != "close" || !m_pRootNode)
        return;
    // Leaving the parent may drop the last reference to the panel while this method still runs.
    const engine::Ref<CPlantDemoPanel> alive(this);
    m_pMaskLayer->removeFromParent();
    m_pRootNode->removeFromParent();
    removeFromParent();
    // Comes last, once the panel is off the scene. It does nothing to a guide that is locked
    // against dismissal.
    CTaskGuideLayer::dismiss();
}

// Scripts can also construct a panel directly; such a panel is empty until they call init.
static const auto binding =
    engine::ScriptClass<CPlantDemoPanel, engine::Layer>("Game", "CPlantDemoPanel")
        .function("create", &CPlantDemoPanel::create)
        .constructor<>()
        .method("init", &CPlantDemoPanel::init)
        .method("onOKButtonPress", &CPlantDemoPanel::onOKButtonPress)
        .method("completedAnimationSequenceNamed", &CPlantDemoPanel::completedAnimationSequenceNamed);
