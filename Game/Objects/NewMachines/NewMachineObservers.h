#pragma once

#include "Game/Objects/NewMachines/INewMachineSubject.h"

#include <algorithm>
#include <vector>

/// The observers of one part of a newer machine, in the order in which they came.
class NewMachineObservers
{
public:
    void add(INewMachineObserver* observer) { m_observers.push_back(observer); }
    void remove(INewMachineObserver* observer)
    {
        const auto found = std::find(m_observers.begin(), m_observers.end(), observer);
        if (found != m_observers.end())
            m_observers.erase(found);
    }
    /// They may come and go meanwhile.
    void notify(INewMachineSubject* subject, int code) const
    {
        const std::vector<INewMachineObserver*> observers = m_observers;
        for (INewMachineObserver* const observer : observers)
            observer->updateObserver(subject, code, false);
    }

private:
    std::vector<INewMachineObserver*> m_observers;
};
