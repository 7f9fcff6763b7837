package com.zentik.meadowrun.Native;

import com.zentik.meadowrun.host.Calls;
import java.io.File;

public final class FilesCopyManager {
    private FilesCopyManager() {}

    /** With all its parents. */
    public static void createDirectory(String path) {
        Calls.note(path);
        new File(path).mkdirs();
    }
}
