/*
 * Declares the dialog layer for unlocking land, built from three layouts that each have a root
 * node and an animation manager. The same object is the layouts' owner, the receiver of their
 * animation callbacks and the delegate of the alert window. Tasks are addressed by row and the
 * hammer is driven by touches, while shared flags record whether the dialog is unlocking, done or
 * closing. After create, CMapExpandSFButton sets the land and the handlers, then calls setupTask,
 * sets the centre node and adds the dialog to the HUD.
 */
#pragma once

#include "Engine/Base/Color.h"
#include "Engine/Base/Geometry.h"
#include "Engine/Base/Signal.h"
#include "Engine/Layout/AnimationManager.h"
#include "Engine/Layout/LayoutBinding.h"
#include "Engine/Scene/Layer.h"
#include "Engine/Script/LuaStack.h"
#include "Game/Common/BackKey/CActionToSysBar.h"
#include "Game/UI/Alert/QMAlertWindowDelegate.h"

#include <cstdint>
#include <memory>
#include <string>

namespace engine
{
class Array;
class Event;
class Node;
class Object;
class Touch;
}
class ExpandHandlers;
class ExpandStoryData;
class GameMapExpand;
class QMAlertWindow;
class SubTaskData;
class TaskData;

/// Dialog whose tasks and hammer unlock a piece of land.
class CMapExpandSF : public engine::Layer,
                     public engine::has_slots,
                     public QMAlertWindowDelegate,
                     public engine::SelectorResolver,
                     public engine::MemberAssigner,
                     public engine::AnimationDelegate,
                     public CActionToSysBar
{
public:
    static CMapExpandSF* create();
    /// For scripts: as the function of that name.
    static engine::Node* getNodeByTag(engine::Node* root, int tag);

    CMapExpandSF();
    ~CMapExpandSF() override;

    bool init() override;
    void onEnter() override;
    void onExit() override;
    bool respondToBackBtn() override;
    void clickedButtonAtIndex(int index, QMAlertWindow* window) override;
    engine::MenuHandler onResolveCCBCCMenuItemSelector(engine::Object* target, const char* name) override;
    engine::ControlHandler onResolveCCBCCControlSelector(engine::Object* target, const char* name) override;
    bool onAssignCCBMemberVariable(engine::Object* target, const char* name, engine::Node* node) override;
    // Empty because closing is timed by a delay action, not by the end of a sequence.
    void completedAnimationSequenceNamed(const char*) override {}

    // Holds until onExit, which clears the link, so a dialog that is put on the stage again needs
    // it set anew.
    void setDelegate(GameMapExpand* land);
    /// With any of them, scripts decide about the tasks.
    void setHandlers(const std::shared_ptr<ExpandHandlers>& handlers);
    void setUnlockHitArea(const engine::Rect& area) { m_unlockHitArea = area; }
    /// Where the camera goes when the dialog is gone.
    void setCenterNode(engine::Node* node, float scale);
    void setTitle(const std::string& text);
    void updateDialog();
    void playRemoveAnimationAndExit();
    void removeThis();
    void onMenuClose(engine::Object* sender);
    // Does nothing, but must exist because the layouts' selector onMenuQuestion is resolved to it.
    void onMenuQuestion(engine::Object*) {}
    void setNodeVisible(engine::Node* root, bool visible, int tag);
    void addNodeToTag(engine::Node* root, engine::Node* node, int tag);

    // Tasks, from 0

    void setupTask();
    void setupTaskByScript();
    void setupSingleTask(int row, engine::Array* nodes);
    /// Shakes the unfinished ones, if asked.
    bool checkTasksCompleted(bool shake);
    bool checkTasksCompletedByScript(bool shake);
    void shakeSubTaskIcon(int row);
    engine::Node* getSubTaskIcon(int row);
    void addIcon(const char* path, engine::Node* holder);
    void internetImageReady(const char* path, const char* url, const char* kind);
    void removeWarningSignAction();
    void onSkipByRc(engine::Object* sender);
    void onPreSkipSubTask();
    void onSkipSubTask();
    void updateSkipSubTaskUI();
    void onGoToStore(engine::Object* sender);
    void onTradeCoins(engine::Object* sender);
    /// Without a touch only the marks are checked.
    void checkIfShowTip(engine::Touch* touch);
    void showMaterialTip(engine::Touch* touch);

    // The hammer

    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;
    void putDownHammer();
    void startUnlock();
    void abandonUnlock();
    void unlockTile();
    void expand();
    void iconsFlyToHammer();
    void iconsHide();
    void showGuideAnimation();
    void playGuideAnimation();
    void hideGuideAnimation();

private:
    // The values index m_parts and the file list in loadPart, so a new part goes before PartCount
    // and needs a file at the same position. Nowhere lies outside the array and must not be used
    // as an index.
    enum Part
    {
        TaskPanel,
        Hammer,
        Target,
        PartCount,
        Nowhere = -1
    };
    // Both references stay null until loadPart has succeeded, and it fills them together.
    struct Layout
    {
        engine::Ref<engine::Node> root;
        engine::Ref<engine::AnimationManager> animations;
    };

    bool loadPart(Part part, const engine::Point& position);
    void playPart(Part part, const char* sequence);
    void showTools(bool visible);
    void showUnlockingIfReady();
    bool isScripted() const;
    void runHandler(int key, const engine::LuaValue::List& arguments = {});
    const TaskData* getTask() const;
    /// Null past the last row.
    SubTaskData* getSubTask(int row) const;
    int getRowCount() const;
    bool isOpen(int row) const;
    engine::Node* find(int tag, int row) const;
    void setupRow(int row);
    // Gives two results: the returned number, and a caption written through the reference to the
    // caller's pointer.
    int findWayToItem(const SubTaskData& subTask, const char*& caption) const;
    void setupSkipButton(int row, SubTaskData& subTask);
    void setProgress(int row, const std::string& count, const std::string& total, const engine::Color3B& color);
    void addTip(engine::Node* tip, engine::Touch* touch);

    // Weak, since the land is not owned and may vanish while the dialog is open; it is tested
    // before use.
    engine::Weak<GameMapExpand> m_land;
    // Points to an object that the task service hands out by reference, so it is not deleted here.
    ExpandStoryData* m_story; ///< the one that runs
    Layout m_parts[PartCount];
    // For example, -3 stands for guide 3, while 3 stands for item 3.
    int m_goTargets[3] = {}; ///< minus a guide's number, or an item
    // Rows count from 0, so -1 means that no row is chosen.
    int m_skippedRow = -1;
    int64_t m_openedAt; ///< milliseconds
    int m_touchedPart = TaskPanel;
    int m_finger = -1; ///< whose touch counts
    bool m_isDragging = false;
    bool m_isUnlocking = false;
    bool m_isDone = false; ///< the land is unlocked, or the player went elsewhere
    // Set by the first playRemoveAnimationAndExit, which lets later calls return without effect.
    bool m_isClosing = false;
    engine::Point m_hammerStart;
    engine::Rect m_unlockHitArea;
    bool m_hasMovingSign = false;
    // The same object that the button layer holds, so a handler registered there later also
    // reaches the dialog. Null until setHandlers.
    std::shared_ptr<ExpandHandlers> m_handlers;
    engine::Weak<engine::Node> m_centerNode;
    // The zoom from before the dialog's own camera move, which onExit restores together with the
    // centre node.
    float m_returnScale = 0;
};
