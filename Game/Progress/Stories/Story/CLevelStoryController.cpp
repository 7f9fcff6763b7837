/*
 * Begins level stories in answer to the level signal, to which the constructor connects. For each
 * story that is due, levelChanged() records the name, starts the story and reloads the task table.
 * The history list in the config is what keeps a named story from beginning twice.
 */
#include "Game/Progress/Stories/Story/CLevelStoryController.h"

#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Progress/Stories/UI/CTaskTableLayer.h"
#include "Game/Session/Application/GameApplication.h"

CLevelStoryController::CLevelStoryController()
{
    getApp()->getEventCenter()->sigLevelChanged.connect(this, &CLevelStoryController::levelChanged);
}

CLevelStoryController::~CLevelStoryController() = default;

void CLevelStoryController::levelChanged(int level)
{
    for (engine::Object* const object : *m_config.getLevelStoryDataList())
    {
        auto* const story = static_cast<CLevelStoryData*>(object);
        // Lower accept levels pass as well, so a jump from level 3 to 6 begins the stories for 4,
        // 5 and 6 in one go.
        if (story->getAcceptLevel() > level || hasShowed(story->getStoryName()))
            continue;
        // Recorded before the start, so that a level change raised while the story starts would
        // already find it in the history.
        addLevelStoryToHistory(story->getStoryName());
        showLevelStory(story->getStartId());
        tabelLayerReload();
    }
}

bool CLevelStoryController::hasShowed(const char* name) const
{
    // Names are compared by their text, so a different string object with the same content counts
    // as the same story. A null name is never found.
    if (name)
        for (engine::Object* const object : *m_config.getLevelStoryHistoryList())
            if (static_cast<engine::String*>(object)->text() == name)
                return true;
    return false;
}

bool CLevelStoryController::hasShowed(engine::String* name) const
{
    return name && hasShowed(name->c_str());
}

void CLevelStoryController::showLevelStory(int storyId)
{
    CTaskService::instance()->insertToCurrentStories(storyId, true);
    // An event without a name lets all running stories be counted again.
    getApp()->getEventCenter()->sigGameEvent(QMEvent());
}

void CLevelStoryController::addLevelStoryToHistory(engine::String* name)
{
    if (name)
        m_config.getLevelStoryHistoryList()->addObject(name);
}

void CLevelStoryController::tabelLayerReload()
{
    CTaskTableLayer::reloadOnScreen();
}
