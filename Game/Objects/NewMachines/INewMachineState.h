#pragma once

class INewMachineModel;

/// A state that a newer machine can be in. None uses it so far: whether a machine is being built stands in its record.
class INewMachineState
{
public:
    virtual ~INewMachineState() = default;

    virtual void setOwner(INewMachineModel* owner) = 0;
    virtual INewMachineModel* getOwner() const = 0;
    virtual void onStateEnter() = 0;
    virtual void onStateExecute() = 0;
    virtual void onStateLeave() = 0;
};
