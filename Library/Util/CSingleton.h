#pragma once

namespace Zentik
{
/// Gives a class one object for the whole process: made on first use, from any thread, and destroyed at exit.
///     class Weather : public CSingleton<Weather>
template <class T> class CSingleton
{
public:
    static T* instance()
    {
        static T object;
        return &object;
    }

    CSingleton(const CSingleton&) = delete;
    CSingleton& operator=(const CSingleton&) = delete;

protected:
    CSingleton() = default;
    ~CSingleton() = default;
};
}
