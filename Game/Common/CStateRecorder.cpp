#include "Game/Common/CStateRecorder.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

CStateRecorder& CStateRecorder::instance()
{
    static Zentik::Lasting<CStateRecorder> one;
    return *one.get();
}

void CStateRecorder::addRecord(const std::string&, const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

std::string CStateRecorder::getRecord(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

void CStateRecorder::getRecord(const std::string&, const std::string&, std::string&)
{
    NOT_BUILT_YET;
}

void CStateRecorder::removeRecords()
{
    NOT_BUILT_YET;
}

void CStateRecorder::addSelfRecord(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

std::string CStateRecorder::getSelfRecord(const std::string&) const
{
    NOT_BUILT_YET;
    return {};
}

void CStateRecorder::clearSelfRecord()
{
    NOT_BUILT_YET;
}
