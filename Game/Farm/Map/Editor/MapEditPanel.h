#pragma once

#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scroll/TableView.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <map>
#include <vector>

namespace engine
{
class Event;
class MenuItemSprite;
class Node;
class Object;
class ScrollView;
class Touch;
}
namespace Zentik
{
class IDataObject;
}
class GameMapEditLayer;
class GameMapEditTypeCell;
class QMAlertWindow;

/// The layout editor's buttons and the strip of lifted objects.
class MapEditPanel : public Zentik::CPanel,
                     public engine::SelectorResolver,
                     public engine::MemberAssigner,
                     public engine::AnimationDelegate,
                     public QMAlertWindowDelegate,
                     public engine::TableViewDataSource,
                     public engine::TableViewDelegate,
                     public engine::has_slots
{
public:
    /// One item of the strip.
    struct tempCellNodeInfo
    {
        engine::Node* node = nullptr; ///< in the strip
        int count = 0;
        int itemId = 0;
        bool isSelected = false;
        int shownCount = 0;
        bool hasIcon = false; ///< once it was in sight
    };

    /// Restricted while a pet or a visitor walks on the map: only single objects can be moved.
    static MapEditPanel* create(bool restricted);

    explicit MapEditPanel(bool restricted);
    ~MapEditPanel() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    void refresh() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    bool respondToBackBtn() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    void completedAnimationSequenceNamed(const char* name) override;

    void setDelegate(GameMapEditLayer* editor);
    void fadeToExit();
    void removeThis();
    void hideSkillPlayer(float = 0);

    // Buttons for the selection, and save and cancel

    void initControllButtons();
    void showControllButtons();
    void hideControllButtons();
    void onMenuPressed(engine::Object* sender);
    void mainPanelMenuCallback(engine::Object* sender);
    void setMainButtonCaption(const char* text, int tag, bool grey);
    void setMainButtonEnabled(bool enabled, int tag);
    void setMainButtonVisible(bool visible, int tag);

    // Buttons for the modes, from 0

    void resetButtons();
    void disableFunctionButtons();
    /// -1 for none.
    int getTouchedButtonId(const engine::Point& point);
    void onTouchedButtonBegin(const engine::Point& point);
    void onTouchedButtonEnd();
    void showButtonOption(int button);
    void hideButtonOption(int button);

    /// Changes to the layout if nothing collides there, else tries the next one.
    void parseCheckIfHasTempData(Zentik::IDataObject* data, int mirrorId);

    // The strip of lifted objects with its tabs

    void showTemporyArea(int category);
    void hideTemporyArea();
    void initTemporyTypeView(int category);
    void setTemporyTypeSelected(int tab, bool animated);
    void refreshTemporyUI();
    /// Shows the item's name, none for 0.
    void updateTemporySelect(int itemId);
    int getCurrentTemporySelectItemId() const { return m_selectedItemId; }
    /// Whether the strip used the touch.
    bool onTouchTemporyArea(engine::Touch* touch);
    void addImageToTempCell(const char* path, int itemId);
    void internetImageReady(const char* path, const char* itemId, const char* kind) override;
    engine::Node* getNewTempCell();
    void playTouchGuideAnimation();
    engine::Size cellSizeForTable(engine::TableView* table) override;
    engine::TableViewCell* tableCellAtIndex(engine::TableView* table, unsigned index) override;
    unsigned numberOfCellsInTableView(engine::TableView* table) override;
    void tableCellTouched(engine::TableView* table, engine::TableViewCell* cell) override;
    void tableViewDidEndMoving(engine::TableView* table) override;

private:
    engine::Node* find(int tag) const;
    /// Null when there is no such button.
    engine::MenuItemSprite* getMainButton(int tag) const;
    void moveControls();
    void pressModeButton(int button);
    void leaveWithoutSaving();
    void collectCategories();
    void addTypeList();
    void chooseTab(int tab);
    void addStrip();
    void addCell(int itemId, std::map<int, tempCellNodeInfo>& former);
    void addIcon(int itemId);
    void describeCell(tempCellNodeInfo& cell);
    void selectCell(tempCellNodeInfo& chosen);
    float tabWidth() const;
    float tabHeight() const;

    static constexpr int modeButtons = 4;

    bool m_isRestricted;
    engine::Weak<GameMapEditLayer> m_editor;
    engine::Ref<engine::Node> m_root;
    engine::Ref<engine::AnimationManager> m_animations;

    int m_lastTouchEnd; ///< milliseconds
    bool m_isTouched = false;
    bool m_isTouchMoved = false;
    int m_pressedButton = -1;
    int m_shownOption = -1;
    bool m_isOn[modeButtons] = {};

    engine::Ref<engine::Node> m_controls; ///< buttons for the selection, with a back for each
    bool m_areControlsShown = false;
    float m_lift = 0; ///< of the controls, above the strip

    // The strip of lifted objects
    bool m_isStripShown = false;
    int m_selectedItemId = 0;
    int m_selectedTab = -1;
    int m_selectedCategory = 0;
    std::vector<int> m_categories; ///< of the tabs
    std::map<int, engine::Ref<GameMapEditTypeCell>> m_tabs;
    engine::Ref<engine::TableView> m_typeList;
    engine::Ref<engine::ScrollView> m_strip;
    std::map<int, tempCellNodeInfo> m_cells; ///< by item id
};
