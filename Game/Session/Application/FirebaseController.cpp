/*
 * Passes the player's id through JNI to the Java class that sets it for the crash reporter.
 */
#include "Game/Session/Application/FirebaseController.h"

#include "Library/Platform/JNIEnvPtr.h"

FirebaseController* FirebaseController::getInstance()
{
    static FirebaseController controller;
    return &controller;
}

void FirebaseController::setUserId(const std::string& id)
{
    engine::java::run("com/zentik/meadowrun/sdk/firebase/SdkFirebaseController", "setCrashlyticUserId", id);
}
