#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Scroll/TableView.h"
#include "Engine/Text/TextField.h"
#include "Game/Common/Util/CNCensorKit.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <string>

namespace engine
{
class Menu;
class Sprite;
}

class NewCursorTextFiled;

/// The panel in which the player names the farm and chooses its sign.
class CSettingChangeNameLayer : public CBaseLayer,
                                public engine::TableViewDataSource,
                                public engine::AnimationDelegate,
                                public engine::has_slots,
                                public engine::TextFieldDelegate
{
public:
    /// Null when the layout is missing.
    static CSettingChangeNameLayer* create();
    CSettingChangeNameLayer();
    ~CSettingChangeNameLayer() override;
    bool init() override;

    void onEnter() override;
    void onExit() override;
    void willShow() override;
    void willClose(float = 0) override;
    void close() override;
    bool respondToBackBtn() override;
    void completedAnimationSequenceNamed(const char* name) override;
    engine::Size cellSizeForTable(engine::TableView* table) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;
    unsigned numberOfCellsInTableView(engine::TableView* table) override;

    bool onTextFieldInsertText(engine::TextField* field, const char* text, int length) override;
    bool onTextFieldDeleteBackward(engine::TextField* field, const char* deleted, int length) override;
    bool isValidInput();
    /// Asks and charges as needed, saves, and closes.
    void checkToExit();

protected:
    void saveName(const std::string& name);
    void onProfanity(const std::string& requested, const std::string& filtered);

    void onMenuPressed(engine::Object* sender);
    /// Leaves without saving.
    void onCloseSCPanel(engine::Object* sender);
    void onFarmSignChanged(int signId);

private:
    static constexpr int maxNameLength = 60;

    void initNamePanel(engine::Node& panel);
    void initSignPanel(engine::Node& panel);
    void checkProfanity(float = 0);
    std::string getText() const;

    engine::Ref<engine::AnimationManager> m_animations;
    engine::Weak<engine::Node> m_signArea; ///< beside the name
    engine::Weak<engine::Sprite> m_sign;
    engine::Weak<engine::Menu> m_nameMenu;
    engine::Weak<NewCursorTextFiled> m_field;
    CNCensorKit m_censor;
};
