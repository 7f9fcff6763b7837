#pragma once

#include "Engine/Base/Object.h"

namespace engine
{
class Dictionary;
class Node;
}

/// Does what the link that opened the game asks for, once the farm is shown.
class CDeepLinkHandler
{
public:
    static CDeepLinkHandler* getInstance();

    CDeepLinkHandler();
    ~CDeepLinkHandler();
    CDeepLinkHandler(const CDeepLinkHandler&) = delete;
    CDeepLinkHandler& operator=(const CDeepLinkHandler&) = delete;

    /// One parameter of the link. Null changes nothing.
    void setActionParams(const char* key, const char* value);
    engine::Dictionary* getParameters() const { return m_parameters; }
    void reset();
    /// What was done is forgotten.
    void doAction();

    /// Shows a panel before all others that wait.
    static void showPanel(engine::Node* panel, int tag);
    /// The inbox at a tab, -1 for the usual one. Nothing happens without a farm.
    static void showInbox(int tab, int tag);

private:
    void openPanel();
    void claimReward();

    engine::Ref<engine::Dictionary> m_parameters;
};
