#pragma once

#include <cstdlib>
#include <new>

/// The base of a single object that comes back when it is used after its end:
///     class TutorialService : public Phoenix<TutorialService>
///     Phoenix<TutorialService>::Instance()->start();
template <class T> class Phoenix
{
public:
    static T* Instance()
    {
        static T object;
        if (destroyed)
        {
            new (&object) T;
            std::atexit(Exit);
        }
        return &object;
    }

    Phoenix(const Phoenix&) = delete;
    Phoenix& operator=(const Phoenix&) = delete;

protected:
    Phoenix() { destroyed = false; }
    ~Phoenix() { destroyed = true; }

private:
    /// Whoever is revived stays whole until the process is gone.
    static void Exit() { destroyed = true; }

    static inline bool destroyed = false;
};
