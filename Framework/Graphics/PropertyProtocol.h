#pragma once

/// Lets an action read and set properties of a node by name.
template <class T> class PropertyProtocol
{
public:
    virtual ~PropertyProtocol() = default;

    virtual void setProperty(const char* name, const T& value) = 0;
    /// Leaves the value alone for an unknown name.
    virtual void getProperty(const char* name, T& value) const = 0;
};
