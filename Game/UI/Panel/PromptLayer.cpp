/*
 * Loads a panel from a layout, plays its opening sequence when it enters the stage and its closing
 * one in close(), and calls leave() once the closing sequence reports its end. The animation
 * manager handed to the layout loader in init() links these steps; without one, close() leaves at
 * once.
 */
#include "Game/UI/Panel/PromptLayer.h"

#include "Game/UI/Panel/PanelLayout.h"

#include <string_view>

PromptLayer::PromptLayer(const char* layout, const LayoutMembers& members) : m_layout(layout), m_members(members) {}

bool PromptLayer::init()
{
    if (!CBaseLayer::init())
        return false;
    addMask();
    setPanel(addPanelLayout(*this, m_layout, m_animations));
    setOutClickCloseEnabled(true);
    return getPanel();
}

bool PromptLayer::onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node)
{
    return target == this && m_members.assign(name, node);
}

engine::MenuHandler PromptLayer::onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name)
{
    if (target == this && std::string_view(name) == "onMenuClose")
        return {this, &PromptLayer::onMenuItemClose};
    return {};
}

void PromptLayer::onEnter()
{
    CBaseLayer::onEnter();
    if (!m_animations)
        return;
    m_animations->setDelegate(this);
    m_animations->runAnimationsForSequenceNamed("open");
}

void PromptLayer::onExit()
{
    if (m_animations)
        m_animations->setDelegate(nullptr);
    CBaseLayer::onExit();
}

void PromptLayer::onMenuItemClose(engine::Object*)
{
    close();
}

void PromptLayer::close()
{
    if (m_animations)
        m_animations->runAnimationsForSequenceNamed("close");
    else
        leave();
}

void PromptLayer::completedAnimationSequenceNamed(const char* name)
{
    // The end of "open" is reported here too and must not make the panel leave.
    if (std::string_view(name) == "close")
        leave();
}
