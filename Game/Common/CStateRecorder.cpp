/*
 * Keeps short texts in two stores: one by owner, where everything of an owner ages together, and
 * one for the player's own, which has no age. Reading from the first store clears out old owners
 * before it looks, so no timer is needed.
 */
#include "Game/Common/CStateRecorder.h"

#include "Engine/Platform/Clock.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Library/Util/Lasting.h"

#include <cstdlib>

CStateRecorder& CStateRecorder::instance()
{
    static Zentik::Lasting<CStateRecorder> one;
    return *one.get();
}

void CStateRecorder::addRecord(const std::string& key, const std::string& value, const std::string& owner)
{
    Record& record = m_owners[owner];
    // One time stands for all the owner's texts, so writing one key also keeps the older keys
    // alive.
    record.writtenAt = engine::Clock::seconds();
    record.texts[key] = value;
}

std::string CStateRecorder::getRecord(const std::string& key, const std::string& owner)
{
    removeRecords();
    const auto record = m_owners.find(owner);
    return record == m_owners.end() ? "" : textIn(record->second.texts, key);
}

void CStateRecorder::getRecord(const std::string& key, const std::string& owner, std::string& out)
{
    out = getRecord(key, owner);
}

void CStateRecorder::removeRecords()
{
    const int64_t now = engine::Clock::seconds();
    const int lifetime = GlobalData::instance()->getConfigData()->getRecordTimeInterval();
    // The absolute value also drops records whose time lies far ahead, as after the clock was set
    // back. With a lifetime of 60, an age of 60 stays and 61 or -61 goes.
    std::erase_if(m_owners, [&](const auto& owner) { return std::abs(now - owner.second.writtenAt) > lifetime; });
}

void CStateRecorder::addSelfRecord(const std::string& key, const std::string& value)
{
    m_selfRecords[key] = value;
}

std::string CStateRecorder::getSelfRecord(const std::string& key) const
{
    return textIn(m_selfRecords, key);
}

void CStateRecorder::clearSelfRecord()
{
    m_selfRecords.clear();
}

std::string CStateRecorder::textIn(const Texts& texts, const std::string& key)
{
    const auto found = texts.find(key);
    // A missing key and a stored empty text look the same to the caller.
    return found == texts.end() ? "" : found->second;
}
