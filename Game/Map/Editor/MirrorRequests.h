#pragma once

#include "Game/WebService/CWebService.h"

namespace engine
{
class Node;
}
namespace Zentik
{
class IDataObject;
}
class MapEditChooseMirror;
class MapEditPanel;

/// Request that copies one saved layout onto another.
class CopyMirrorData : public CWebService
{
public:
    CopyMirrorData(int fromMirror, int toMirror, MapEditChooseMirror* panel);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void addSceneParam();
    void showLoadingScreen();
    void removeLoadingScreen();
    void notifyDelegateSuccess();
};

/// Request that fetches a saved layout to edit or use it.
class LoadMirrorData : public CWebService
{
public:
    LoadMirrorData(int mirrorId, MapEditChooseMirror* panel, bool checkForUse);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void addSceneParam();
    void showLoadingScreen();
    void removeLoadingScreen();
    void parseMirror(Zentik::IDataObject* data);
};

/// Request that tests whether the farm can change to a layout.
class CheckMirrorData : public CWebService
{
public:
    CheckMirrorData(int mirrorId, MapEditPanel* panel);

    using CWebService::process;
    void process(Zentik::IDataObject* root) override;
    void addSceneParam();
    void showLoadingScreen();
    void removeLoadingScreen();
    void parseMirror(Zentik::IDataObject* data);
};
