/*
 * Keeps commands on two stacks and moves them between them: undo() takes the top of m_undo to
 * m_redo, and redo() takes it back. After adding A and then B, one undo reverses B and leaves A on
 * top of m_undo. A command has to be on one stack only, and only once, because the recorder
 * deletes whatever is still there at the end.
 */
#include "Game/Photos/COperationRecorder.h"

#include "Game/Photos/CCommand.h"

COperationRecorder::~COperationRecorder()
{
    for (Commands* const commands : {&m_undo, &m_redo})
        for (CCommand* const command : commands->getElements())
            delete command;
}

// Only records the command and doesn't run it, so the step must have been carried out already.
// Null is ignored, which lets the other methods use each pointer without a check.
void COperationRecorder::addCommand(CCommand* command)
{
    if (command)
        m_undo.push(command);
}

// `from` must not be empty, which undo() and redo() check first. The pointer is copied before
// pop() because top() refers to the element that pop() destroys.
void COperationRecorder::moveTop(Commands& from, Commands& to, bool discard)
{
    CCommand* const command = from.top();
    from.pop();
    if (discard)
        delete command;
    else
        to.push(command);
}

void COperationRecorder::undo(bool discard)
{
    if (!canUndo())
        return;
    // The command acts before it is moved, because moveTop() deletes it when `discard` is set.
    m_undo.top()->undo();
    moveTop(m_undo, m_redo, discard);
}

void COperationRecorder::redo(bool discard)
{
    if (!canRedo())
        return;
    m_redo.top()->redo();
    moveTop(m_redo, m_undo, discard);
}

void COperationRecorder::removeCommand(CCommand* command)
{
    // Both stacks are searched because the command may have been undone already. Only the pointer
    // is taken out and nothing is deleted, and a command that is on neither stack changes nothing.
    m_undo.remove(command);
    m_redo.remove(command);
}

std::vector<CCommand*> COperationRecorder::getCommands(int type)
{
    // The pointers still belong to the recorder. They become invalid when a command is discarded
    // or the recorder is destroyed.
    std::vector<CCommand*> found;
    for (Commands* const commands : {&m_undo, &m_redo})
        for (CCommand* const command : commands->getElements())
            if (command->getCmdType() == type)
                found.push_back(command);
    return found;
}
