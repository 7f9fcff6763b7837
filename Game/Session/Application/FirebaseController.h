#pragma once

#include <string>

/// Gives the crash reporter on the Java side the player's id.
class FirebaseController
{
public:
    static FirebaseController* getInstance();

    void initFirebase() {}
    void setUserId(const std::string& id);
};
