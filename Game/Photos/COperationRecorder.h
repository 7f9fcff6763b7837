#pragma once

#include "Game/Photos/CLinkStack.h"

#include <vector>

class CCommand;

/// Remembers commands to take them back, and to do them again. It owns them.
class COperationRecorder
{
public:
    COperationRecorder() = default;
    virtual ~COperationRecorder();
    COperationRecorder(const COperationRecorder&) = delete;
    COperationRecorder& operator=(const COperationRecorder&) = delete;

    void addCommand(CCommand* command);
    /// A discarded command is deleted and can't come back.
    void undo(bool discard);
    void redo(bool discard);
    bool canUndo() const { return !m_undo.empty(); }
    bool canRedo() const { return !m_redo.empty(); }
    /// Gives it back to the caller.
    void removeCommand(CCommand* command);
    /// Those that can be undone, the latest first, and then those that can be redone.
    std::vector<CCommand*> getCommands(int type);

private:
    using Commands = CLinkStack<CCommand*>;

    static void moveTop(Commands& from, Commands& to, bool discard);

    Commands m_undo;
    Commands m_redo;
};
