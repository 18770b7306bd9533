/** Whether files may be saved where the doctor finds them; only older Androids want to be asked. */
export const checkWritePermisson = async () => true;
