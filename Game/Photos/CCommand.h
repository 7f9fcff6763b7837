#pragma once

#include "Engine/Base/Array.h"
#include "Engine/Base/Object.h"
#include "Engine/Scene/Node.h"

/// A step of the player that can be taken back.
class CCommand
{
public:
    explicit CCommand(int type = 0) : m_type(type) {}
    virtual ~CCommand() = default;
    CCommand(const CCommand&) = delete;
    CCommand& operator=(const CCommand&) = delete;

    virtual void redo() = 0;
    virtual void undo() = 0;
    virtual int getCmdType() const { return m_type; }

private:
    int m_type;
};

/// A node was placed and noted in a list.
class CCmdAddNode : public CCommand
{
public:
    static constexpr int type = 1;

    /// Each may be null.
    CCmdAddNode(engine::Node* node, engine::Array* list);

    void redo() override;
    void undo() override;
    engine::Node* getNode() const { return m_node.get(); }

private:
    engine::Ref<engine::Array> m_list;
    engine::Ref<engine::Node> m_node;
    engine::Weak<engine::Node> m_parent; ///< where it was when it was taken back
};
