#pragma once

#include "Engine/Layout/LayoutBinding.h"
#include "Game/Common/BackKey/CPanel.h"

class MList;

/// A panel to look at as long as there is no farm behind it: what grows in a meadow, as a list.
class SamplePanel : public Zentik::CPanel, public engine::MemberAssigner, public engine::SelectorResolver
{
public:
    /// Null without its layout.
    static SamplePanel* create();
    ~SamplePanel() override;
    bool init() override;

    void onEnter() override;

    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object*, const char*) override { return {}; }

private:
    void fill(engine::Node& holder);

    engine::Ref<MList> m_list;
};
