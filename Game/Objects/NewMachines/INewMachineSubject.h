#pragma once

class INewMachineSubject;

/// Is told what happens in a newer machine.
class INewMachineObserver
{
public:
    virtual ~INewMachineObserver() = default;

    /// The code is a NewMachineEvent. The subject is null when somebody else tells. A forced event counts even when the
    /// finger has moved.
    virtual void updateObserver(INewMachineSubject* subject, int code, bool forced) = 0;
};

/// A part of a newer machine that tells its observers what it does, in the order in which they came. They live longer,
/// or take themselves out.
class INewMachineSubject
{
public:
    virtual ~INewMachineSubject() = default;

    virtual void registerObserver(INewMachineObserver* observer) = 0;
    virtual void removeObserver(INewMachineObserver* observer) = 0;
    virtual void notifyObservers(int code) = 0;
};

/// What the parts of a newer machine tell each other. Inputs count from 0; the codes of inputs 1 and 2 follow that of
/// input 0.
namespace NewMachineEvent
{
enum Code : int
{
    // The model

    FromModel = 0x100, ///< the bit that its codes have
    CanUseMaterial = 256,
    Rotated = 257,
    MaterialNotNeeded = 258,
    MaterialComplete = 260,
    MaterialDelivered = 261,
    UnderConstruction = 262, ///< nothing else can be done yet
    NotUnderConstruction = 263,
    AllMaterialsDelivered = 264,
    AutomationIsOff = 265,
    AutomationToggled = 267,
    Input0LacksMaterial = 268, ///< the barn has none
    Input0Empty = 271,
    OutputEmpty = 274,
    Input0Full = 275,
    OutputFull = 278,
    OptionChanged = 279,
    Input0Fed = 280,
    OutputChanged = 283,
    WorkStarted = 284,
    WorkFinished = 285,
    WorkFinishedAtOnce = 286,
    Fed = 287,
    AutomationPaid = 288, ///< one operation point
    ProductCollected = 289,
    Input0Consumed = 290,
    OutputTaken = 293,
    WorkTimeChanged = 295,
    AnimalsChanged = 296,
    LabBarnFull = 297,
    AdditionTokenUsed = 299,

    // The views

    FromView = 0x200, ///< the bit that their codes have
    ViewEntered = 513,
    ViewExited = 514,
    ViewRotated = 515,
    ViewBuilt = 516, ///< shows the finished machine
    OptionTapped = 517,
    Input0Tapped = 518,
    OutputTapped = 521,
    OptionShown = 522,
    Input0Shown = 523,
    OutputShown = 526,
    WorkShown = 527,
    WorkEndShown = 528,
    QuickFinishShown = 529,
    Lifted = 530,
    SetDown = 532,
    Refresh = 533,

    // The object on the map

    FromObject = 0x400,
    Tapped = 1025
};
}
