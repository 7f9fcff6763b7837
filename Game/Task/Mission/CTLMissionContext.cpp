/*
 * Holds two arrays, one for missions and one for old missions, both created with the context. The
 * queries do not look into them: they run NOT_BUILT_YET and return null, false, 0 or an empty
 * value. The list methods take the caller's vector by reference and leave it unchanged, so stories
 * already in it remain.
 */
#include "Game/Task/Mission/CTLMissionContext.h"

#include "Engine/Platform/NotBuiltYet.h"

// Both arrays are separate new objects that exist from construction on, so code using them needs
// no null check. Each Ref holds its own array, and the context does not delete them by hand.
CTLMissionContext::CTLMissionContext()
    : m_missions(engine::Ref<engine::Array>::adopt(new engine::Array)),
      m_oldMissions(engine::Ref<engine::Array>::adopt(new engine::Array))
{
}

CTLMissionContext::~CTLMissionContext() = default;

// Null is the result for every id, in this overload and in the one that takes a string.
CTLMissionData* CTLMissionContext::getLimiteStory(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

CTLMissionData* CTLMissionContext::getLimiteStory(const std::string&) const
{
    NOT_BUILT_YET;
    return nullptr;
}

int CTLMissionContext::getLimitedStoryStartId(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int CTLMissionContext::getLimitedStoryStartId(const std::string&) const
{
    NOT_BUILT_YET;
    return 0;
}

bool CTLMissionContext::isLimitedStory(int) const
{
    NOT_BUILT_YET;
    return false;
}

bool CTLMissionContext::isLimitedStory(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

bool CTLMissionContext::isCollectStory(int) const
{
    NOT_BUILT_YET;
    return false;
}

bool CTLMissionContext::isCollectStory(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

// A nullptr argument selects this overload, while a string literal selects the std::string one.
// The pointer is not read, so null gives false like any other value.
bool CTLMissionContext::isCollectStory(engine::String*) const
{
    NOT_BUILT_YET;
    return false;
}

bool CTLMissionContext::isAvailableLimiteStory(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

bool CTLMissionContext::isAvailableCollectStory(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

bool CTLMissionContext::canDoTaskProgress(const std::string&) const
{
    NOT_BUILT_YET;
    return false;
}

void CTLMissionContext::onTaskFinished(int)
{
    NOT_BUILT_YET;
}

void CTLMissionContext::onFinishCollectStory(int)
{
    NOT_BUILT_YET;
}

bool CTLMissionContext::userLevelAvailable() const
{
    NOT_BUILT_YET;
    return false;
}

bool CTLMissionContext::shouldShowEntry() const
{
    NOT_BUILT_YET;
    return false;
}

// The braces value-initialise the result; for an enum that is the value 0, whether or not an
// enumerator has that value.
LimiteStoryState CTLMissionContext::checkLimiteStoryState()
{
    NOT_BUILT_YET;
    return {};
}

void CTLMissionContext::showNewLimiteStory()
{
    NOT_BUILT_YET;
}

// The vector is neither cleared nor filled. A caller that collects several lists into one vector
// keeps what it had: with 3 stories going in, 3 come out.
void CTLMissionContext::timeMachineStory(std::vector<StoryData>&) const
{
    NOT_BUILT_YET;
}

void CTLMissionContext::starrySkyStory(std::vector<StoryData>&) const
{
    NOT_BUILT_YET;
}

void CTLMissionContext::normalStorys(std::vector<StoryData>&) const
{
    NOT_BUILT_YET;
}

void CTLMissionContext::limitedStorys(std::vector<StoryData>&) const
{
    NOT_BUILT_YET;
}

void CTLMissionContext::limitStorysWithoutCollectStorys(std::vector<StoryData>&) const
{
    NOT_BUILT_YET;
}

// Not const, unlike limitedStorys(), so it cannot be called through a const context. The vector
// stays as passed in.
void CTLMissionContext::limitedStorysShowing(std::vector<StoryData>&)
{
    NOT_BUILT_YET;
}

void CTLMissionContext::limiteCollectStorysShowing(std::vector<StoryData>&)
{
    NOT_BUILT_YET;
}

// The count is 0, as in the three other count methods, but each is written separately; none is
// derived from another.
int CTLMissionContext::countLimitedStory() const
{
    NOT_BUILT_YET;
    return 0;
}

int CTLMissionContext::countLimitedStoryWitoutCollectStory() const
{
    NOT_BUILT_YET;
    return 0;
}

int CTLMissionContext::countAvailableLimitedStory() const
{
    NOT_BUILT_YET;
    return 0;
}

int CTLMissionContext::countCurStorys() const
{
    NOT_BUILT_YET;
    return 0;
}

// Returns a vector of ints by value, which the caller owns. It is empty, so check before taking
// the first element.
std::vector<int> CTLMissionContext::reorderStorys()
{
    NOT_BUILT_YET;
    return {};
}
