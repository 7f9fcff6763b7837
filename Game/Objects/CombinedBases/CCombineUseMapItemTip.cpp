/*
 * Asks a yes-or-no question above a row of item icons and hands the answer to the panel that
 * opened it. The layout is loaded in init, so setItems can find its node only after that. Both
 * buttons and the back key lead to one method, which stores the answer and plays the closing
 * animation. The answer goes out when that animation ends, after the tip has left its parent.
 */
#include "Game/Objects/CombinedBases/CCombineUseMapItemTip.h"

#include "Engine/Menu/MenuItemSprite.h"
#include "Engine/Script/ScriptClass.h"
#include "Engine/Scroll/ScrollView.h"
#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Game/Objects/CombinedBases/CCombineDisplayPanel.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Panel/PanelLayout.h"
#include "Game/UI/Text/ButtonCaptions.h"
#include "Game/UI/Text/Captions.h"
#include "Game/UI/Widget/IconNode.h"

#include <string_view>

using engine::Node;
using engine::Size;

CCombineUseMapItemTip* CCombineUseMapItemTip::create()
{
    return engine::make<CCombineUseMapItemTip>();
}

CCombineUseMapItemTip::CCombineUseMapItemTip() = default;

CCombineUseMapItemTip::~CCombineUseMapItemTip() = default;

bool CCombineUseMapItemTip::init()
{
    if (!CPanel::init())
        return false;
    addMask();
    // Loading fills m_nodes through onAssignCCBMemberVariable and sets m_animations, so everything
    // that uses them has to come later.
    if (!addPanelLayout(*this, "Base_Disaplay_tips.ccbi", m_animations, false))
        return false;
    addCaption(m_nodes.get("tipNode"), Zentik::localized("plug_from_ground"),
               CFontManager::shareFontManager()->getBodyTextFont(false));
    const CFontManager::fontConfig font = CFontManager::shareFontManager()->getButtonFont(13);
    for (const auto& [name, text] : {std::pair("btnSave", "OK"), std::pair("btnCancel", "cancel")})
        if (auto* const button = m_nodes.get<engine::MenuItemSprite>(name))
            menuItemAddFontAndSelected(text, font.fontFile, font.size, button, true, false);
    return true;
}

bool CCombineUseMapItemTip::onAssignCCBMemberVariable(engine::Object*, const char* name, Node* node)
{
    return m_nodes.assign(name, node);
}

engine::MenuHandler CCombineUseMapItemTip::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    // Compares the text rather than the pointers. A name that is not known gets an empty handler.
    const std::string_view selector(name);
    if (selector == "onMenuItemSave")
        return {this, &CCombineUseMapItemTip::onMenuItemSave};
    if (selector == "onMenuItemCancel")
        return {this, &CCombineUseMapItemTip::onMenuItemCancel};
    return {};
}

void CCombineUseMapItemTip::setParentPanel(CCombineDisplayPanel* panel)
{
    m_parentPanel = panel;
}

void CCombineUseMapItemTip::setItems(const std::vector<int>& itemIds)
{
    constexpr size_t mostWithoutScrolling = 5;
    constexpr float gap = 1.2f;
    Node* holder = m_nodes.get("scrollNode");
    if (!holder)
        return;
    const Size size = holder->getContentSize();
    const bool isLong = itemIds.size() > mostWithoutScrolling;
    if (isLong)
    {
        engine::ScrollView* const list = engine::ScrollView::create();
        list->setViewSize(size);
        list->setDirection(engine::ScrollDirection::Horizontal);
        // Six items at a height of 100 give a width of 100 * (1.2 * 6 + 0.2) = 740. The icons'
        // centres run from 70 to 670, which leaves 20 free at either end.
        list->setContentSize({size.height * (gap * static_cast<float>(itemIds.size()) + 0.2f), size.height});
        holder->addChild(list);
        holder = list;
    }
    for (size_t i = 0; i < itemIds.size(); ++i)
    {
        IconNode* const icon = IconNode::create({size.height, size.height});
        icon->setIcon(IconType_Item, itemIds[i]);
        const float place = static_cast<float>(i);
        // Up to five icons are spread evenly over the width instead: three in a width of 400 stand
        // at 100, 200 and 300.
        icon->setPosition(isLong ? size.height * (gap * place + 0.7f)
                                 : size.width * (place + 1) / static_cast<float>(itemIds.size() + 1),
                          size.height / 2);
        holder->addChild(icon);
    }
}

void CCombineUseMapItemTip::onEnter()
{
    CPanel::onEnter();
    // Paired with onExit, so the tip hears of finished animations only while it is on stage.
    m_animations->setDelegate(this);
}

void CCombineUseMapItemTip::onExit()
{
    m_animations->setDelegate(nullptr);
    CPanel::onExit();
}

// The answer

void CCombineUseMapItemTip::onMenuItemSave(engine::Object*)
{
    answer(true);
}

void CCombineUseMapItemTip::onMenuItemCancel(engine::Object*)
{
    answer(false);
}

// The back key counts as a no, just like the cancel button.
bool CCombineUseMapItemTip::respondToBackBtn()
{
    answer(false);
    return true;
}

void CCombineUseMapItemTip::answer(bool confirmed)
{
    // Only the first answer counts; presses during the closing animation are ignored.
    if (willBeClosed())
        return;
    setWillClosed();
    m_isConfirmed = confirmed;
    m_animations->runAnimationsForSequenceNamed("close");
}

void CCombineUseMapItemTip::completedAnimationSequenceNamed(const char* name)
{
    if (std::string_view(name) != "close")
        return;
    // Leaving the parent may drop the last other reference, and members are still read after it.
    const engine::Ref<CCombineUseMapItemTip> keep(this);
    removeFromParent();
    if (m_isConfirmed)
        m_confirmHandler.call({});
    // The panel hears a no as well, unlike the script, and comes second. It is held weakly and may
    // have gone by now.
    if (m_parentPanel)
        m_parentPanel->onUseMapItemsRespond(m_isConfirmed);
}

// Registers the class for scripts while statics are initialised, so nothing has to call it.
static const auto binding = engine::ScriptClass<CCombineUseMapItemTip, Zentik::CPanel>("Game", "CCombineUseMapItemTip")
                                .function("create", &CCombineUseMapItemTip::create)
                                .method("setParentPanel", &CCombineUseMapItemTip::setParentPanel)
                                .method("setItems", &CCombineUseMapItemTip::setItems)
                                .method("setConfirmHandler", &CCombineUseMapItemTip::setConfirmHandler);
