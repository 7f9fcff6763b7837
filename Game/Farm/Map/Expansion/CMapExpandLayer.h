/*
 * Declares the panel that lists expansion tasks and pays for them. CMapExpandLayer.cpp holds its
 * life cycle and the expansion itself, CMapExpandLayerTasks.cpp the rows. The two halves share the
 * story, the list of rows and the price, and updateExpandButton has to run after a change to a
 * row's state so that the price stays right.
 */
#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scroll/ScrollView.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"
#include "Game/UI/Panel/CBaseLayer.h"

#include <vector>

namespace engine
{
class Event;
class Node;
class Object;
class Sprite;
class Touch;
}
class ExpandStoryData;
class MenuItemLabelImage;
class QMAlertWindow;
class SubTaskData;
class TaskData;

/// Panel with the tasks that the next farm expansion asks for.
class CMapExpandLayer : public CBaseLayer,
                        public engine::ScrollViewDelegate,
                        public engine::has_slots,
                        public QMAlertWindowDelegate
{
public:
    static CMapExpandLayer* create();

    CMapExpandLayer();
    ~CMapExpandLayer() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void close() override;
    void internetImageReady(const char* path, const char* url, const char* kind) override;
    bool respondToBackBtn() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    // Stores the pair and does nothing else with it.
    virtual void setExtendTile(int first, int second);

    void updateExpandButton();
    void onMenuPressed(engine::Object* sender);
    void onPreExpand();
    void onExpand();
    void internalExpandMap(int size);
    /// What the player still has to pay, after what was skipped.
    void getConsumeData(bool& takeCoins, bool& takeItem);

    // Rows, from 0

    void setupTask();
    // Empties the row and fills it anew, so it serves for first drawing and for updates alike.
    void setupSubTask(int index, engine::Sprite* row);
    MenuItemLabelImage* createMenuItemForSubTask(const char* text, const char* image);
    void onSubTaskMenuPressed(engine::Object* sender);
    void onPreSkipSubTask(engine::Node* button);
    void onSkipSubTask();
    void goldChanged(int coins);
    void onProductChanged(int itemId, SceneType scene);
    void addIcon(const char* path, int index);
    void addTipsIcon(engine::Node* icon, int index);
    // Gives 0 when the index has no task.
    int getSubTaskCollectItem(int index);
    void removeWarningSignAction();
    bool isTouchInItemIcon(engine::Touch* touch);
    void popTapTipsLayer(engine::Touch* touch);

private:
    // What button 0 of an alert does.
    enum class AlertAction
    {
        OpensShop,
        TriesAgain
    };

    SubTaskData* getSubTask(int index) const;
    /// Null before the row has one.
    engine::Node* getIcon(int index) const;
    void addRowButtons(int index, SubTaskData& subTask, engine::Sprite* row);
    // False when the payment fails; then the row isn't marked as skipped.
    bool paySubTask(int index, SubTaskData& subTask);
    void leave();

    // Borrowed from the task service, not owned.
    ExpandStoryData* m_story; ///< the one that runs
    const TaskData* m_task = nullptr;
    engine::Weak<engine::ScrollView> m_list;
    engine::Weak<MenuItemLabelImage> m_expandButton;
    // Bare pointers that are valid as long as the list keeps its children. setupTask replaces both
    // together.
    std::vector<engine::Sprite*> m_rows; ///< in the list
    int m_price = 0;                     ///< for all that is unfinished, as the button shows it
    int m_askedPrice = 0;                ///< the same when it was pressed
    AlertAction m_expandAlert = AlertAction::TriesAgain;
    AlertAction m_skipAlert = AlertAction::TriesAgain;
    // The row that the open reminder asks about, or -1 before the first one.
    int m_skippedRow = -1;
    // Weak, because redrawing the row removes the button while the question may still be open.
    engine::Weak<engine::Node> m_skipButton;
    // Set when a touch begins and read when it ends; -1 means no icon was hit.
    int m_touchedRow = -1;
    // Lets no more than one warning sign be asked to move.
    bool m_hasMovingSign = false;
    int m_extendTile[2] = {};
};
