#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"

#include <string>

namespace engine
{
class ProgressTimer;
class Sprite;
}

class CTaskTableLayer;
class StoryData;

/// What a story's cell marks.
enum TaskCellState : int
{
    TaskCellStateNone = 0,
    TaskCellStateProgress = 1,
    TaskCellStateNew = 2
};

/// One story in the task column, with a ring that shows its progress.
class CTaskTableViewCell : public engine::Layer, public engine::has_slots
{
public:
    static CTaskTableViewCell* create();
    CTaskTableViewCell();
    ~CTaskTableViewCell() override;

    /// The place of its story among the running ones, -1 when it doesn't run any more.
    virtual int getTaskIndex() const;
    virtual void setTaskIndex(int index);
    virtual TaskCellState getState() const { return m_state; }
    virtual void setState(TaskCellState state) { m_state = state; }

    void setTableLayer(CTaskTableLayer* layer) { m_tableLayer = layer; }
    /// A cell above the list.
    void setIsLimitedStoryCell(bool limited) { m_isSpecial = limited; }

    /// Null when the story doesn't run any more.
    StoryData* getStoryData() const;
    int getTaskId() const;
    void clearState();

    /// Draws the story anew.
    void update(float) override;
    /// Only the first call does it.
    void drawOnce();
    /// The column rests: hands can point at the icon.
    void showPlaceToGuides();
    void updateProgressBar(const std::string& storyId);
    void progressBarAnimation();
    void progressBarAniForEntering();
    void addRemainTimeLabelOfLimitedStory();
    void addReaminTimeLabelOfTimeMachine();
    void addRemainTimeLabelWithDays(int days);
    void internetImageReady(const char* path, const char* name, const char* kind);

    void onEnter() override;
    void onExit() override;
    bool isOutOfBounds() override;
    bool ccTouchBegan(engine::Touch* touch, engine::Event* event) override;
    void ccTouchMoved(engine::Touch* touch, engine::Event* event) override;
    void ccTouchEnded(engine::Touch* touch, engine::Event* event) override;
    void ccTouchCancelled(engine::Touch* touch, engine::Event* event) override;

protected:
    void setupIcon(const char* path);
    void addBackGroundProgress();
    void addProgressBar(engine::Node* background, int subTaskCount, bool fromStart);
    void progressBarSparkling(engine::ProgressTimer* timer, float x, float y);
    void addStateArrow();
    void showOnlyTasks();
    void onCellTapped();

private:
    std::string getIconName() const;
    int getStartId() const;
    bool isInside(engine::Touch* touch) const;
    bool isPressing() const;
    void restoreIcon();
    void showProgress();
    void openStory(StoryData* story);

    std::string m_storyId; ///< places among the running stories change
    TaskCellState m_state = TaskCellStateNone;
    CTaskTableLayer* m_tableLayer = nullptr; ///< which holds this cell
    bool m_isSpecial = false;
    bool m_isDrawn = false;
    engine::Ref<engine::Sprite> m_icon;
    float m_iconScale = 1;
    engine::Ref<engine::Sprite> m_progress; ///< the disc below the icon, with the ring
    engine::Ref<engine::Sprite> m_stateArrow;
    bool m_isTouchOver = true;
    bool m_isTapped = false;
};
