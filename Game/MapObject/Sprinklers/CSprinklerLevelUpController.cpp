/*
 * Provides the controllers for raising the sprinkler level, one for the default farm and one
 * shared by the other farm values. sharedInstance() picks the controller, and the constructor
 * notes which farm it was made for. The ways to pay for a level answer false, and the names and
 * titles come back empty. The levels and counts are 0, while the current effect is read from a
 * field.
 */
#include "Game/MapObject/Sprinklers/CSprinklerLevelUpController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/FarmScene/SceneType.h"

CSprinklerLevelUpController* CSprinklerLevelUpController::sharedInstance(int farm)
{
    // They live as long as the process: scripts and panels hold them until the very end.
    if (farm == SceneTypeDefault)
    {
        // Made on the first call for the default farm and never deleted. The constructor must not
        // call sharedInstance() for the same farm, because entering a static's initialisation
        // again while it runs is undefined.
        static auto* const first = new CSprinklerLevelUpController(farm);
        return first;
    }
    // Every value other than SceneTypeDefault ends here, and the argument counts only the first
    // time. If the first such call passes farm A and a later one passes B, both get the same
    // controller, with m_farm still A.
    static auto* const second = new CSprinklerLevelUpController(farm);
    return second;
}

CSprinklerLevelUpController::CSprinklerLevelUpController(int farm) : m_farm(farm)
{
    NOT_BUILT_YET;
}

CSprinklerLevelUpController::~CSprinklerLevelUpController() = default;

CLevelupDummyAreaBase* CSprinklerLevelUpController::getDummyAreaBase()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CSprinklerLevelUpController::sendUpgrade(int, int, const char*)
{
    NOT_BUILT_YET;
}

bool CSprinklerLevelUpController::useGiftForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CSprinklerLevelUpController::useBarnItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CSprinklerLevelUpController::useLabStoreItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool CSprinklerLevelUpController::buyItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    // False is the answer whichever item and count are passed; the overload with the extra bool
    // does not go through this one.
    return false;
}

bool CSprinklerLevelUpController::buyItemForLevelup(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool CSprinklerLevelUpController::levelupBySpendRC(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CSprinklerLevelUpController::skipEventByRc(const char*, int)
{
    NOT_BUILT_YET;
    return false;
}

void CSprinklerLevelUpController::onLevelup()
{
    NOT_BUILT_YET;
}

std::string CSprinklerLevelUpController::getIconName() const
{
    NOT_BUILT_YET;
    // An empty string, so test it before using it as an image name.
    return {};
}

std::string CSprinklerLevelUpController::getName(bool) const
{
    NOT_BUILT_YET;
    return {};
}

std::string CSprinklerLevelUpController::getLevelupTitle() const
{
    NOT_BUILT_YET;
    return {};
}

std::string CSprinklerLevelUpController::getLevelupSubtitle() const
{
    NOT_BUILT_YET;
    return {};
}

bool CSprinklerLevelUpController::isFeatureUnlocked() const
{
    NOT_BUILT_YET;
    return false;
}

int CSprinklerLevelUpController::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CSprinklerLevelUpController::setCurrentLevel(int)
{
    NOT_BUILT_YET;
}

void CSprinklerLevelUpController::tryLevelUp()
{
    NOT_BUILT_YET;
}

void CSprinklerLevelUpController::parseLevelupConfig(const char*, int)
{
    NOT_BUILT_YET;
}

void CSprinklerLevelUpController::parseLevelupData(const char*, int)
{
    NOT_BUILT_YET;
}

int CSprinklerLevelUpController::getMaxLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

int CSprinklerLevelUpController::getSprinklerLevelEffect(int) const
{
    NOT_BUILT_YET;
    // Zero for every level, and separate from getCurrSprinklerEffect(), which does not call this
    // method.
    return 0;
}

int CSprinklerLevelUpController::getSprinklerLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

int CSprinklerLevelUpController::getCurrSprinklerEffect() const
{
    NOT_BUILT_YET;
    // Read from the field and not worked out from the level, so code that changes the level must
    // also bring m_currSprinklerEffect up to date.
    return m_currSprinklerEffect;
}
