#pragma once

#include "Engine/Base/Signal.h"
#include "Engine/Scene/Layer.h"

#include <string>

namespace engine
{
class ProgressTimer;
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

    /// The place of its story among the running ones.
    virtual int getTaskIndex() const { return m_taskIndex; }
    virtual void setTaskIndex(int index) { m_taskIndex = index; }
    virtual TaskCellState getState() const { return m_state; }
    virtual void setState(TaskCellState state) { m_state = state; }

    void setTableLayer(CTaskTableLayer* layer);
    /// A cell above the list.
    void setIsLimitedStoryCell(bool limited);

    /// Null when the story doesn't run any more.
    StoryData* getStoryData() const;
    int getTaskId() const;
    void clearState();

    /// Draws the story anew.
    void update(float) override;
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

protected:
    void setupIcon(const char* path);
    void addBackGroundProgress();
    void addProgressBar(engine::Node* background, int subTaskCount, bool fromStart);
    void progressBarSparkling(engine::ProgressTimer* timer, float x, float y);
    void addStateArrow();
    void onCellTapped();

private:
    int m_taskIndex = 0;
    TaskCellState m_state = TaskCellStateNone;
};
