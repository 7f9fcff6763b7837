/*
 * Builds one of two summary cards from a single layout. The load in init() hands the layout's
 * nodes and its close button to this object, and create() then fills in the texts and shows the
 * fitting picture, so the texts come after a successful init. Showing starts the layout's
 * animation and centres the panel. Closing by button or by back key takes one path, which ends
 * with a message to the tutorial.
 */
#include "Game/Guides/Tutorial/UI/TutorialIntroPanel.h"

#include "Engine/Text/Label.h"
#include "Framework/Localization/Localized.h"
#include "Framework/UI/CLayoutManager.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Guides/Tutorial/TutorialMessage.h"
#include "Game/Session/Application/GameApplication.h"

#include <string_view>

// Keys of localized texts, not the texts themselves.
struct TutorialIntroPanel::Texts
{
    const char* title;
    const char* steps[4];
};

TutorialIntroPanel* TutorialIntroPanel::createPlantIntroPanel()
{
    return create("nodeSeed", "nodeAnimal",
                  {"ls_plant_summary_title", {"ls_plant", "ls_water", "ls_Fertilize", "ls_Harvest"}});
}

TutorialIntroPanel* TutorialIntroPanel::createAnimalIntroPanel()
{
    return create("nodeAnimal", "nodeSeed",
                  {"ls_anmals_summary_title", {"ls_feedbaby", "ls_makefeed", "ls_feedadult", "ls_harvest"}});
}

/// Null when the layout is missing.
TutorialIntroPanel* TutorialIntroPanel::create(const char* shownPicture, const char* hiddenPicture, const Texts& texts)
{
    auto* const panel = engine::make<TutorialIntroPanel>();
    if (!panel)
        return nullptr;
    const LayoutMembers& members = panel->m_members;
    const auto write = [&members](const char* label, const char* key)
    {
        // A layout without this label just goes without its text.
        if (auto* const text = members.get<engine::Label>(label))
            text->setString(Zentik::localized(key));
    };
    if (engine::Node* const picture = members.get(shownPicture))
        picture->setVisible(true);
    if (engine::Node* const picture = members.get(hiddenPicture))
        picture->setVisible(false);
    write("lblTitle0", texts.title);
    write("lblTitle1", texts.title);
    write("txtStep1", texts.steps[0]);
    write("txtStep2", texts.steps[1]);
    write("txtStep3", texts.steps[2]);
    write("txtStep4", texts.steps[3]);
    return panel;
}

TutorialIntroPanel::~TutorialIntroPanel() = default;

bool TutorialIntroPanel::init()
{
    if (!CBaseLayer::init())
        return false;
    engine::AnimationManager* animations = nullptr;
    engine::Node* const root =
        getApp()->getLayoutManager()->loadCCBILayout("UI_lesson_summary.ccbi", this, &animations);
    // willShow() uses the animations unchecked, so a layout without them counts as a failure.
    if (!root || !animations)
        return false;
    m_animations = animations;
    addMask();
    setPanel(root);
    addChild(root);
    return true;
}

void TutorialIntroPanel::onEnter()
{
    CBaseLayer::onEnter();
    willShow();
}

void TutorialIntroPanel::willShow()
{
    m_animations->runAnimationsForSequenceNamed("01");
    panelCenter();
}

void TutorialIntroPanel::onClose(engine::Object*)
{
    // Closing may let go of the panel while this method still runs.
    const engine::Ref<TutorialIntroPanel> self(this);
    playClick();
    close();
    TutorialMessage::send("intro");
}

bool TutorialIntroPanel::respondToBackBtn()
{
    // No button sent this; onClose() doesn't look at its sender.
    onClose(nullptr);
    return true;
}

bool TutorialIntroPanel::onAssignCCBMemberVariable(engine::Object*, const char* name, engine::Node* node)
{
    return m_members.assign(name, node);
}

engine::MenuHandler TutorialIntroPanel::onResolveCCBCCMenuItemSelector(engine::Object*, const char* name)
{
    // Any other name in the layout gets an empty handler.
    if (std::string_view(name) != "onClose")
        return {};
    return {this, &TutorialIntroPanel::onClose};
}

engine::ControlHandler TutorialIntroPanel::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    // The layout's controls are left without handlers.
    return {};
}
