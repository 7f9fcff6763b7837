#include "Framework/Scripting/CFeature.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
CFeature::CFeature(const char*, bool)
{
    NOT_BUILT_YET;
}

bool CFeature::launch(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void CFeature::shutdown()
{
    NOT_BUILT_YET;
}

void CFeature::setParsingData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void CFeature::setParsingDataStr(const char*)
{
    NOT_BUILT_YET;
}

void CFeature::parsing()
{
    NOT_BUILT_YET;
}

void CFeature::addDownloadResources(Zentik::CResourceDownloadCollection*, int)
{
    NOT_BUILT_YET;
}

void CFeature::addInnerDownloadResources(Zentik::CResourceDownloadCollection*, bool)
{
    NOT_BUILT_YET;
}

void CFeature::onZipResourceDownloadSuccess(int)
{
    NOT_BUILT_YET;
}

void CFeature::onZipResourceDownloadFailure(int)
{
    NOT_BUILT_YET;
}

void CFeature::resolveResourcePath(std::string&, const char*)
{
    NOT_BUILT_YET;
}

void CFeature::scheduleFeatureLocalNotif()
{
    NOT_BUILT_YET;
}

}
