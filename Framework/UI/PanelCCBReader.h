#pragma once

#include "Engine/Base/Callback.h"

namespace engine
{
class Dictionary;
class Node;
class Scene;
}

/// Makes the nodes of the game's own classes for the panel reader, and says which layouts fit the screen as they are.
class IPanelCCBReaderDelegate
{
public:
    virtual ~IPanelCCBReaderDelegate() = default;

    /// Null: the reader makes a node of the plain kind. The class is null where the layout names none; the frame is
    /// empty for what is no sprite.
    virtual engine::Node* createCustomClassWithName(const char* customClass, const char* frameName) = 0;
    /// Whether positions and sizes are brought from the design to the screen.
    virtual bool panelResizeNecessary(const char* file) = 0;
};

/// Builds the node trees of property-list layouts (".ccb"). Each of their image menu items calls the one handler that
/// the caller gives.
class PanelCCBReader : public engine::Object
{
public:
    static PanelCCBReader* getInstance();
    /// The next getInstance() makes a new reader, without a delegate.
    static void dispose();

    /// Null for a missing or broken file, or one of a later version.
    engine::Node* nodeGraphFromFile(const char* file, const engine::MenuHandler& handler = {});
    engine::Node* nodeGraphFromDictionary(engine::Dictionary* document, const engine::MenuHandler& handler = {});
    engine::Scene* sceneWithNodeGraphFromFile(const char* file, const engine::MenuHandler& handler = {});

    virtual IPanelCCBReaderDelegate* getDelegate() const { return m_delegate; }
    /// Not owned: whoever sets it takes it out before it dies.
    virtual void setDelegate(IPanelCCBReaderDelegate* delegate) { m_delegate = delegate; }

private:
    engine::Node* build(engine::Dictionary* document, const engine::MenuHandler& handler, bool rescales);

    IPanelCCBReaderDelegate* m_delegate = nullptr;
};
