/*
 * Gives access to one shared service and to the dictionaries it holds. The constructor creates the
 * story dictionary and the listener, while the language dictionary is made on demand by
 * getStoryLangDict() and dropped by clearStoryLangDict(). Both getters hand out raw pointers that
 * stay owned by the service. The story queries run NOT_BUILT_YET and return null, false, 0 or a
 * shared empty list, so callers must be ready for an answer with no story in it.
 */
#include "Game/Task/CTaskService.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Task/CTaskListener.h"
#include "Game/Task/Story/StoryData.h"
#include "Library/Util/Lasting.h"

// The local static is built on the first call, which C++ guards against concurrent entry, and
// later calls use the same holder. Nothing reached from the constructor, CTaskListener's
// constructor included, may call this, because the service is not complete yet.
CTaskService* CTaskService::instance()
{
    static Zentik::Lasting<CTaskService> one;
    return one.get();
}

// Made for standard algorithms that take a predicate. It is false for every story, so a search
// with it returns the end iterator.
bool CStoryPredicate::operator()(const StoryData&) const
{
    NOT_BUILT_YET;
    return false;
}

// The story dictionary and the listener exist before the body runs, so the methods need no null
// check for them. m_storyLangDict is left out because getStoryLangDict() fills it on first use.
CTaskService::CTaskService()
    : m_storyDict(engine::Ref<engine::Dictionary>::adopt(new engine::Dictionary)),
      m_listener(std::make_unique<CTaskListener>())
{
    NOT_BUILT_YET;
}

// Defined here because destroying the unique_ptr in m_listener needs the full CTaskListener type,
// which this file includes. Moving it to a header that only forward-declares the listener would
// not compile.
CTaskService::~CTaskService() = default;

// The result is null for every id. CTLMissionData::getAcceptLevel() depends on callers treating
// null as a normal answer and falls back to its own level.
TaskData* CTaskService::getStoryData(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

TaskData* CTaskService::getStoryData(const std::string&) const
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returns a borrowed pointer to the dictionary made in the constructor. The method is const, but
// the dictionary is not, so a caller can still change its contents.
engine::Dictionary* CTaskService::getStoryDict() const
{
    return m_storyDict.get();
}

// Never returns null: an absent dictionary is created empty before the pointer is returned. Two
// calls in a row give the same object, but a call after clearStoryLangDict() gives a new one, so
// fetch the pointer again instead of keeping it.
engine::Dictionary* CTaskService::getStoryLangDict()
{
    if (!m_storyLangDict)
        m_storyLangDict = engine::Ref<engine::Dictionary>::adopt(new engine::Dictionary);
    return m_storyLangDict.get();
}

// Drops the service's hold on the dictionary instead of emptying it. Code that holds its own
// reference keeps the old entries, while a raw pointer from getStoryLangDict() may be left
// dangling. Calling it when no dictionary exists is harmless.
void CTaskService::clearStoryLangDict()
{
    m_storyLangDict = nullptr;
}

bool CTaskService::isStoryActivated(int) const
{
    NOT_BUILT_YET;
    return false;
}

bool CTaskService::isStoryActivated(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

StoryData* CTaskService::getCurrStory(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

StoryData* CTaskService::getStory(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

StoryData* CTaskService::getStory(const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CTaskService::isTaskFinished(int) const
{
    NOT_BUILT_YET;
    return false;
}

// Returns a list of its own and not the vector passed in, which stays untouched. Callers must use
// the returned reference and should not expect their argument to be filled.
std::vector<StoryData>& CTaskService::getCurrStoriesByScene(std::vector<StoryData>&) const
{
    NOT_BUILT_YET;
    // Static so that the returned reference stays valid after the call. All callers share this one
    // vector, so an entry pushed into it would show up for the next caller; treat the result as
    // read-only.
    static std::vector<StoryData> none;
    return none;
}

std::vector<StoryData>& CTaskService::getCurrStoriesByScene(std::vector<StoryData>&, SceneType) const
{
    NOT_BUILT_YET;
    // A separate static from the one in the overload above, so the two overloads never return the
    // same object.
    static std::vector<StoryData> none;
    return none;
}

void CTaskService::getCurrStoriesByScene(engine::Array*, SceneType) const
{
    NOT_BUILT_YET;
}

// The int reference is unnamed and not written; set it before the call. The return value is 0.
int CTaskService::getFinishedSubTaskNum(int, int&)
{
    NOT_BUILT_YET;
    return 0;
}

void CTaskService::insertToCurrentStories(int, bool)
{
    NOT_BUILT_YET;
}

void CTaskService::pushStoryBack(const StoryData&)
{
    NOT_BUILT_YET;
}

void CTaskService::removeCurrentStories(int)
{
    NOT_BUILT_YET;
}

void CTaskService::clear()
{
    NOT_BUILT_YET;
}

void CTaskService::arrowCurrentTasks()
{
    NOT_BUILT_YET;
}

// Null is the result for every id, so test it before reading the story.
UnlockStoryData* CTaskService::getSFUnlockStory(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CTaskService::onGotTaskData(const std::vector<StoryData>&)
{
    NOT_BUILT_YET;
}

void CTaskService::onGotSFUnlockStoryData(const std::vector<UnlockStoryData>&)
{
    NOT_BUILT_YET;
}

void CTaskService::parseMachineStory(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void CTaskService::onMachineFinishBuilding(const std::string&)
{
    NOT_BUILT_YET;
}

bool CTaskService::hasTaskIntroductionShown(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

void CTaskService::setTaskIntroductionShown(const std::string&, bool)
{
    NOT_BUILT_YET;
}

void CTaskService::requestFinishTask(int)
{
    NOT_BUILT_YET;
}

// False is the result, and the int and bool references keep the caller's values, so they must be
// initialised and cannot show why a skip did not happen.
bool CTaskService::requestSkipTaskWithRP(ISubTaskProgressHandler*, SubTaskData*, const std::string&, int&, bool&, bool,
                                         int, bool)
{
    NOT_BUILT_YET;
    return false;
}

void CTaskService::addTaskRewards(int)
{
    NOT_BUILT_YET;
}

// The vector is left as passed in, so ids from an earlier call stay in it when the caller reuses
// it. The result is false.
bool CTaskService::getRewardId(int, std::vector<int>&, const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

void CTaskService::signalTaskEvent(const char*, const char*, int, const char*)
{
    NOT_BUILT_YET;
}

void CTaskService::startTimeMachineCountting()
{
    NOT_BUILT_YET;
}

void CTaskService::stopTimeMachineCountting()
{
    NOT_BUILT_YET;
}

void CTaskService::startStarrySkyCountting()
{
    NOT_BUILT_YET;
}

void CTaskService::stopStarrySkyCountting()
{
    NOT_BUILT_YET;
}

int CTaskService::getTimeMachineTimeLeft()
{
    NOT_BUILT_YET;
    return 0;
}

int CTaskService::getStarrySkyTimeLeft()
{
    NOT_BUILT_YET;
    return 0;
}

int CTaskService::getNextTimeMachineStartId(int)
{
    NOT_BUILT_YET;
    return 0;
}

int CTaskService::getTimeMachineStoryStartId()
{
    NOT_BUILT_YET;
    return 0;
}

int CTaskService::getTimeMachineDaysLeft()
{
    NOT_BUILT_YET;
    return 0;
}

// Returns an int although it is named like a test; 0 reads as false in a condition.
int CTaskService::isLastTaskInStageOfTimemachine(int)
{
    NOT_BUILT_YET;
    return 0;
}

int CTaskService::popGalleryLayerWithTimeMachineShowing()
{
    NOT_BUILT_YET;
    return 0;
}

int CTaskService::getTimeMachineProgressRate()
{
    NOT_BUILT_YET;
    return 0;
}

void CTaskService::updateTimeMachine(float)
{
    NOT_BUILT_YET;
}

void CTaskService::updateStarrySky(float)
{
    NOT_BUILT_YET;
}
