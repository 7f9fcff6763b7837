/*
 * Web requests about saved layouts: one copies, one loads, one checks. All three derive from
 * CWebService and add no fields of their own, and their bodies hold only the NOT_BUILT_YET marker,
 * so nothing given to a constructor is kept for process().
 */
#include "Game/Map/Editor/MirrorRequests.h"

#include "Engine/Platform/NotBuiltYet.h"

// The ids and the panel pointer are dropped here; the base class is default-constructed.
CopyMirrorData::CopyMirrorData(int, int, MapEditChooseMirror*)
{
    NOT_BUILT_YET;
}

// Overrides one overload of process. The using-declaration in the class keeps the other
// CWebService overloads visible, which this one would otherwise hide from callers.
void CopyMirrorData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void CopyMirrorData::addSceneParam()
{
    NOT_BUILT_YET;
}

void CopyMirrorData::showLoadingScreen()
{
    NOT_BUILT_YET;
}

void CopyMirrorData::removeLoadingScreen()
{
    NOT_BUILT_YET;
}

void CopyMirrorData::notifyDelegateSuccess()
{
    NOT_BUILT_YET;
}

LoadMirrorData::LoadMirrorData(int, MapEditChooseMirror*, bool)
{
    NOT_BUILT_YET;
}

void LoadMirrorData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void LoadMirrorData::addSceneParam()
{
    NOT_BUILT_YET;
}

void LoadMirrorData::showLoadingScreen()
{
    NOT_BUILT_YET;
}

void LoadMirrorData::removeLoadingScreen()
{
    NOT_BUILT_YET;
}

// A separate function from CheckMirrorData's parseMirror; the two classes share only their base.
void LoadMirrorData::parseMirror(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

CheckMirrorData::CheckMirrorData(int, MapEditPanel*)
{
    NOT_BUILT_YET;
}

void CheckMirrorData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void CheckMirrorData::addSceneParam()
{
    NOT_BUILT_YET;
}

void CheckMirrorData::showLoadingScreen()
{
    NOT_BUILT_YET;
}

void CheckMirrorData::removeLoadingScreen()
{
    NOT_BUILT_YET;
}

void CheckMirrorData::parseMirror(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
