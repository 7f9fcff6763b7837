/*
 * Gives the constructor and the methods of a delegate for version checks bodies that consist of
 * the NOT_BUILT_YET marker alone and ignore their arguments.
 */
#include "Game/UI/Panel/VersionCheckDelegate.h"

#include "Engine/Platform/NotBuiltYet.h"

VersionCheckDelegate::VersionCheckDelegate(bool)
{
    NOT_BUILT_YET;
}

void VersionCheckDelegate::showVersionUpdate(bool)
{
    NOT_BUILT_YET;
}

void VersionCheckDelegate::getVersionAndCheck()
{
    NOT_BUILT_YET;
}

void VersionCheckDelegate::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void VersionCheckDelegate::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}
