/*
 * Only remembers its owner: entering, running and leaving the state change nothing, so a machine
 * being built gets no work from here.
 */
#pragma once

#include "Game/Objects/NewMachines/INewMachineState.h"

/// The machine is still being built.
class NewMachineIncompleteState : public INewMachineState
{
public:
    void setOwner(INewMachineModel* owner) override { m_owner = owner; }
    INewMachineModel* getOwner() const override { return m_owner; }
    void onStateEnter() override {}
    void onStateExecute() override {}
    void onStateLeave() override {}

private:
    INewMachineModel* m_owner = nullptr; ///< lives longer
};
