#pragma once

#include <map>
#include <string>
#include <typeinfo>
#include <utility>

namespace Zentik
{
/// The services that stand ready, each under the interface type it was registered for. It owns none of them.
class CIocContainer
{
public:
    /// Null when nothing is registered for exactly this type.
    template <class T> T* getInstance() const
    {
        const auto found = m_instances.find(typeid(T).name());
        return found == m_instances.end() ? nullptr : static_cast<T*>(found->second);
    }

    /// Takes the place of an earlier one. Null changes nothing.
    template <class T> void registerInstance(T* instance)
    {
        if (instance)
            m_instances[typeid(T).name()] = instance;
    }

    /// Nothing happens when another one has taken its place.
    template <class T> void removeInstance(T* instance)
    {
        const auto found = m_instances.find(typeid(T).name());
        if (found != m_instances.end() && found->second == instance)
            m_instances.erase(found);
    }

private:
    std::map<std::string, void*> m_instances;
};

/// The service in a field. An empty field takes what is registered under its very type, else what make() gives, which
/// is registered then. Without a container there is only what make() gives.
template <class T, class M> T* getService(T*& field, CIocContainer* container, M make)
{
    if (field)
        return field;
    if (container)
        field = container->getInstance<T>();
    if (field)
        return field;
    field = make();
    if (container)
        container->registerInstance(field);
    return field;
}

/// Deletes the service in a field, after removing it from the container, so that nobody gets it any more.
template <class T> void deleteService(T*& field, CIocContainer* container)
{
    if (container)
        container->removeInstance(field);
    delete std::exchange(field, nullptr);
}
}
