#include "Game/Common/PlayerData.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Vip/VipData.h"

PlayerData::PlayerData() : m_vipData(new VipData) {}

PlayerData::~PlayerData() = default;

VipData* PlayerData::getVipData() const
{
    return m_vipData.get();
}

void PlayerData::setVipData(VipData* data)
{
    m_vipData.reset(data);
}

int PlayerData::getOriLevel()
{
    NOT_BUILT_YET;
    return 0;
}

void PlayerData::setUid(const char* uid)
{
    if (!uid || m_uid == uid)
        return;
    m_uid = uid;
    updatePicFileName();
}

std::string PlayerData::getIntUserIdStr() const
{
    NOT_BUILT_YET;
    return {};
}

void PlayerData::setName(const std::string&)
{
    NOT_BUILT_YET;
}

const std::string& PlayerData::getFilteredName()
{
    NOT_BUILT_YET;
    static std::string none;
    return none;
}

std::string PlayerData::getBoardMessage() const
{
    NOT_BUILT_YET;
    return {};
}

void PlayerData::setBoardMessage(const std::string&)
{
    NOT_BUILT_YET;
}

bool PlayerData::isBirthDay() const
{
    NOT_BUILT_YET;
    return false;
}

void PlayerData::setVersion(const char*)
{
    NOT_BUILT_YET;
}

void PlayerData::setPic(const char*)
{
    NOT_BUILT_YET;
}

void PlayerData::updatePicFileName()
{
    NOT_BUILT_YET;
}

void PlayerData::getStoragePicName(const std::string&, const std::string&, std::string&)
{
    NOT_BUILT_YET;
}

std::string PlayerData::makeStoragePicName(const char*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

int PlayerData::getCurrentAvatarFrame() const
{
    NOT_BUILT_YET;
    return 0;
}

void PlayerData::setCharmPoint(int)
{
    NOT_BUILT_YET;
}

void PlayerData::addCharmPoint(int)
{
    NOT_BUILT_YET;
}

void PlayerData::subtractCharmPoint(int)
{
    NOT_BUILT_YET;
}

int PlayerData::getRankingInNeabores() const
{
    NOT_BUILT_YET;
    return 0;
}

void PlayerData::setRelationExp(int, bool)
{
    NOT_BUILT_YET;
}

int PlayerData::getCloseFriendLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

int PlayerData::getBuddyCleanDecoMaxCount() const
{
    NOT_BUILT_YET;
    return 0;
}

int PlayerData::getDurationFromLastLogin() const
{
    NOT_BUILT_YET;
    return 0;
}

void PlayerData::deductOP(int, bool)
{
    NOT_BUILT_YET;
}

int PlayerData::getSeniorLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

int PlayerData::normalToSeniorLevel(int)
{
    NOT_BUILT_YET;
    return 0;
}

int PlayerData::seniorToNormalLevel(int)
{
    NOT_BUILT_YET;
    return 0;
}

int PlayerData::getMachineMastery(int) const
{
    NOT_BUILT_YET;
    return 0;
}

bool PlayerData::isMaxLevelMachine(int) const
{
    NOT_BUILT_YET;
    return false;
}

bool PlayerData::isMaxLevelMachine(int, int) const
{
    NOT_BUILT_YET;
    return false;
}

int PlayerData::maxLevelMachineCount() const
{
    NOT_BUILT_YET;
    return 0;
}

int PlayerData::getChangeNameCost(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int PlayerData::getsprinklersCount(int) const
{
    NOT_BUILT_YET;
    return 0;
}

void PlayerData::setsprinklersCount(int, int)
{
    NOT_BUILT_YET;
}

int PlayerData::gettotalSprinklersCount() const
{
    NOT_BUILT_YET;
    return 0;
}

void PlayerData::settotalSprinklersCount(int)
{
    NOT_BUILT_YET;
}

int PlayerData::getResortLevel() const
{
    NOT_BUILT_YET;
    return 0;
}

int PlayerData::getResortPoint() const
{
    NOT_BUILT_YET;
    return 0;
}

int PlayerData::getResortMaxPoint() const
{
    NOT_BUILT_YET;
    return 0;
}

int PlayerData::setResortPoint(int)
{
    NOT_BUILT_YET;
    return 0;
}

std::vector<int> PlayerData::getResortLevelPoints() const
{
    NOT_BUILT_YET;
    return {};
}

double seconds_in_one_day()
{
    NOT_BUILT_YET;
    return 0;
}
