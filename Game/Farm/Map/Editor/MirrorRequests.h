#pragma once

#include "Game/Farm/Map/Editor/LayoutRequest.h"

class MapEditChooseMirror;
class MapEditPanel;

/// Request that copies one saved layout onto another.
class CopyMirrorData : public LayoutRequest
{
public:
    CopyMirrorData(int fromMirror, int toMirror, MapEditChooseMirror* panel);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;

private:
    void notifyDelegateSuccess();

    engine::Weak<MapEditChooseMirror> m_panel;
};

/// Request that fetches a saved layout to edit or use it.
class LoadMirrorData : public LayoutRequest
{
public:
    LoadMirrorData(int mirrorId, MapEditChooseMirror* panel, bool checkForUse);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;

private:
    void parseMirror(Zentik::IDataObject* data);

    engine::Weak<MapEditChooseMirror> m_panel;
    int m_mirrorId;
    bool m_checksForUse;
};

/// Request that tests whether the farm can change to a layout.
class CheckMirrorData : public LayoutRequest
{
public:
    CheckMirrorData(int mirrorId, MapEditPanel* panel);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;

private:
    void parseMirror(Zentik::IDataObject* data);

    engine::Weak<MapEditPanel> m_panel;
    int m_mirrorId;
};
