/*
 * Asks the server to copy, fetch or test a saved layout and passes the answer to the panel that
 * wanted it. Each constructor adds the layout ids and shows the loading screen; process then takes
 * the reply only if accept does. The panels are held weakly and checked with isOpen, so an answer
 * that comes after a panel has closed is dropped.
 */
#include "Game/Farm/Map/Editor/MirrorRequests.h"

#include "Framework/Serialize/IDataObject.h"
#include "Game/Farm/Map/Editor/MapEditChooseMirror.h"
#include "Game/Farm/Map/Editor/MapEditPanel.h"

#include <string>

// Copying

CopyMirrorData::CopyMirrorData(int fromMirror, int toMirror, MapEditChooseMirror* panel)
    : LayoutRequest("copyMirror"), m_panel(panel)
{
    addEntry("from_mirror", std::to_string(fromMirror).c_str());
    addEntry("to_mirror", std::to_string(toMirror).c_str());
    showLoadingScreen();
}

void CopyMirrorData::process(Zentik::IDataObject* root)
{
    if (accept(root))
        notifyDelegateSuccess();
}

void CopyMirrorData::notifyDelegateSuccess()
{
    if (isOpen(m_panel))
        m_panel->copySuccessCallBack();
}

// Fetching

LoadMirrorData::LoadMirrorData(int mirrorId, MapEditChooseMirror* panel, bool checkForUse)
    : LayoutRequest("loadMirror"), m_panel(panel), m_mirrorId(mirrorId), m_checksForUse(checkForUse)
{
    addEntry("mirror_id", std::to_string(mirrorId).c_str());
    showLoadingScreen();
}

void LoadMirrorData::process(Zentik::IDataObject* root)
{
    // The data may be null here; the panel methods that receive it return at once in that case.
    if (Zentik::IDataObject* const reply = accept(root))
        parseMirror(reply->getObject("data"));
}

void LoadMirrorData::parseMirror(Zentik::IDataObject* data)
{
    if (!isOpen(m_panel))
        return;
    if (m_checksForUse)
        m_panel->parseCheckIfHasTempData(data, m_mirrorId);
    else
        m_panel->parseOtherMirrorRetDatas(data, m_mirrorId);
}

// Testing

CheckMirrorData::CheckMirrorData(int mirrorId, MapEditPanel* panel)
    : LayoutRequest("loadMirror"), m_panel(panel), m_mirrorId(mirrorId)
{
    addEntry("mirror_id", std::to_string(mirrorId).c_str());
    showLoadingScreen();
}

void CheckMirrorData::process(Zentik::IDataObject* root)
{
    if (Zentik::IDataObject* const reply = accept(root))
        parseMirror(reply->getObject("data"));
}

// Sends the same command as LoadMirrorData, but the answer goes to the editor's panel, which may
// start another of these requests for the next layout.
void CheckMirrorData::parseMirror(Zentik::IDataObject* data)
{
    if (isOpen(m_panel))
        m_panel->parseCheckIfHasTempData(data, m_mirrorId);
}
