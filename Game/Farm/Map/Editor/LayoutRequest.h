#pragma once

#include "Game/Session/WebService/CWebService.h"

namespace engine
{
class Node;
}
namespace Zentik
{
class IDataObject;
}

/// The base of all requests about the farm's saved layouts.
class LayoutRequest : public CWebService
{
public:
    explicit LayoutRequest(const char* action);
    ~LayoutRequest() override;

    void processError() override;
    /// Which farm it is about.
    void addSceneParam();
    /// Keeps the player from anything else until the answer is there, or the request is gone.
    void showLoadingScreen();
    void removeLoadingScreen();
    /// One of them still has to be answered.
    static bool isWaiting();

protected:
    /// The answer, unless there is none or the server says no. Then the player hears why.
    Zentik::IDataObject* accept(Zentik::IDataObject* root);
    /// Its panel hasn't been closed meanwhile.
    static bool isOpen(engine::Node* panel);

private:
    engine::Weak<engine::Node> m_loadingScreen;
};
