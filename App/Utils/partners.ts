const ownFolders: Record<string, string> = {
  '149': 'krt',
  '150': 'partner150',
  '151': 'partner151',
  '152': 'partner152',
};

const agreementsWithSharedFolder =
  '104 110 111 112 113 114 115 116 117 118 119 120 121 122 123 124 125 126 127 129 132 134 135 136 139 140 141 145';

/** The content service's folder for the customers of a partner bank. Undefined for the bank's own customers. */
export const partnerFolder = (agreement: string): string | undefined =>
  ownFolders[agreement] ?? (agreementsWithSharedFolder.split(' ').includes(agreement) ? 'partner' : undefined);
